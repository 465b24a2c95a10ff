#include "platform/mixer.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <algorithm>
#include <cmath>
#include <condition_variable>
#include <functional>
#include <iostream>
#include <mutex>
#include <queue>
#include <span>
#include <thread>
#include <vector>

namespace {

constexpr int rate = 44100;
constexpr int channels = 64;        // a sound that finds none free is lost, and a chain reaction takes dozens
constexpr int firstFreeChannel = 8; // those below are played by number only

struct Effect : Sound {
    ~Effect() override { Mix_FreeChunk(chunk); }
    std::string file;
    Mix_Chunk* chunk = nullptr;
};

struct Music : Sound {
    ~Music() override { Mix_FreeMusic(music); }
    std::string file;
    Mix_Music* music = nullptr;
};

// Turns the mix down at once where it would clip, and slowly up again. All else passes as it is.
class Limiter {
public:
    void pass(std::span<float> samples) {
        for (float& sample : samples) {
            gain = std::min(1.0f, gain + recovery);
            if (std::abs(sample) * gain > ceiling) gain = ceiling / std::abs(sample);
            sample *= gain;
        }
    }

private:
    static constexpr float ceiling = 0.9f;
    static constexpr float recovery = 1.0f / rate; // in stereo, from half the strength to all of it in 250 ms
    float gain = 1;
};

// Opening the sound card and decoding take longer than a frame may, so all of it happens, in order, on one thread.
class Mixer : public Audio {
public:
    explicit Mixer(std::filesystem::path resources) : resources(std::move(resources)), worker([this] { work(); }) {
        later([this] { open(); });
    }

    ~Mixer() override {
        later(nullptr);
        worker.join();
        if (isOpen) Mix_HaltChannel(-1), Mix_HaltMusic();
        sounds.clear();
        if (isOpen) Mix_SetPostMix(nullptr, nullptr), Mix_CloseAudio();
        SDL_QuitSubSystem(SDL_INIT_AUDIO);
    }

    Sound* load(const std::string& file) override {
        auto* effect = keep(std::make_unique<Effect>());
        effect->file = file;
        later([this, effect] {
            if (isOpen) effect->chunk = decode(resources / effect->file);
            if (isOpen && !effect->chunk) complain(effect->file);
        });
        return effect;
    }

    Sound* loadMusic(const std::string& file) override {
        auto* music = keep(std::make_unique<Music>());
        music->file = file;
        later([this, music] {
            if (isOpen) music->music = Mix_LoadMUS((resources / music->file).c_str());
            if (isOpen && !music->music) complain(music->file);
        });
        return music;
    }

    void play(Sound* sound, int channel, int loops) override {
        if (!sound) return;
        later([sound, channel, loops] {
            if (auto* music = dynamic_cast<Music*>(sound); music && music->music)
                Mix_PlayMusic(music->music, loops == forever ? forever : loops + 1);
            if (auto* effect = dynamic_cast<Effect*>(sound); effect && effect->chunk)
                Mix_PlayChannel(channel, effect->chunk, loops);
        });
    }

    void stop(int channel) override {
        later([this, channel] { if (isOpen) Mix_HaltChannel(channel); });
    }

    void stop(Sound*) override {
        later([this] { if (isOpen) Mix_HaltMusic(); });
    }

    void stopAll() override {
        later([this] { if (isOpen) Mix_HaltChannel(-1), Mix_HaltMusic(); });
    }

private:
    template <class Kind>
    Kind* keep(std::unique_ptr<Kind> sound) {
        Kind* kept = sound.get();
        sounds.push_back(std::move(sound));
        return kept;
    }

    // Mix_LoadWAV would leave a file open that is only a few bytes long.
    static Mix_Chunk* decode(const std::filesystem::path& file) {
        const std::unique_ptr<SDL_RWops, decltype(&SDL_RWclose)> in(SDL_RWFromFile(file.c_str(), "rb"), SDL_RWclose);
        return in ? Mix_LoadWAV_RW(in.get(), 0) : nullptr;
    }

    static void complain(const std::string& file) {
        std::cerr << "The sound " << file << " can't be played: " << Mix_GetError() << "\n";
    }

    void open() {
        SDL_InitSubSystem(SDL_INIT_AUDIO);
        isOpen = Mix_OpenAudio(rate, AUDIO_F32SYS, 2, 1024) == 0; // whole numbers would clip before the limiter
        if (!isOpen) {
            std::cerr << "There is no sound: " << Mix_GetError() << "\n";
            return;
        }
        Mix_AllocateChannels(channels);
        Mix_ReserveChannels(firstFreeChannel);
        Mix_SetPostMix(limit, &limiter);
    }

    static void limit(void* limiter, Uint8* mix, int bytes) {
        const size_t samples = static_cast<size_t>(bytes) / sizeof(float);
        static_cast<Limiter*>(limiter)->pass({reinterpret_cast<float*>(mix), samples});
    }

    void later(std::function<void()> job) {
        std::lock_guard lock(mutex);
        jobs.push(std::move(job));
        wake.notify_one();
    }

    void work() {
        for (;;) {
            std::unique_lock lock(mutex);
            wake.wait(lock, [this] { return !jobs.empty(); });
            auto job = std::move(jobs.front());
            jobs.pop();
            lock.unlock();
            if (!job) return SDL_TLSCleanup();
            job();
        }
    }

    std::filesystem::path resources;
    std::vector<std::unique_ptr<Sound>> sounds;
    bool isOpen = false; // the worker's, until it has ended
    Limiter limiter;     // the sound card's
    std::mutex mutex;
    std::condition_variable wake;
    std::queue<std::function<void()>> jobs;
    std::thread worker;
};

} // namespace

std::unique_ptr<Audio> openMixer(std::filesystem::path resources) {
    return std::make_unique<Mixer>(std::move(resources));
}
