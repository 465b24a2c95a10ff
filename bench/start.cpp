// How long a player waits, against the bare decoding of the pictures that come up: from the start to the first
// menu, and from there into level 14. The faces are cold only once, so each is measured once a run.

#include <SDL_image.h>
#include <malloc.h>

#include <set>

#include "driver.h"
#include "measure.h"

namespace {

// Milliseconds of ours, of the bare decoding of those pictures, and how they compare.
void tell(benchmark::State& state, double ours, const std::vector<std::string>& files) {
    std::vector<double> bare;
    for (int turn = 0; turn < 5; ++turn)
        bare.push_back(seconds([&] {
            for (const std::string& file : files) SDL_FreeSurface(IMG_Load((resources() / file).c_str()));
        }));
    state.SetIterationTime(ours);
    state.counters["pictures"] = static_cast<double>(files.size());
    state.counters["timesBareDecoding"] = ours / median(bare);
}

std::unique_ptr<Driver> driver;
std::unique_ptr<Screen> screen;

void show(const std::string& scene) {
    driver->stage->onShow = [](Scene& scene) {
        scene.view->prepare(*screen->canvas);
        screen->canvas->finish();
    };
    driver->go(scene);
    driver->stage->draw(*screen->canvas);
    screen->canvas->show();
}

void menu(benchmark::State& state) {
    for (auto _ : state) {
        double ours = seconds([] {
            driver = std::make_unique<Driver>(DriverPlan{.offline = true});
            screen = std::make_unique<Screen>(2, 2);
            leavePixelsOut(*screen);
            show("menu");
        });
        tell(state, ours, screen->canvas->files());
    }
}
BENCHMARK(menu)->UseManualTime()->Iterations(1)->Unit(benchmark::kMillisecond);

void level14(benchmark::State& state) {
    for (auto _ : state) {
        auto known = screen->canvas->files();
        double ours = seconds([] { show("game14"); });
        std::vector<std::string> fresh;
        auto files = screen->canvas->files(); // in order
        std::set_difference(files.begin(), files.end(), known.begin(), known.end(), std::back_inserter(fresh));
        tell(state, ours, fresh);
    }
}
BENCHMARK(level14)->UseManualTime()->Iterations(1)->Unit(benchmark::kMillisecond);

} // namespace

int main(int count, char** arguments) {
    // On some machines the first touch of memory costs more than decoding a picture into it.
    mallopt(M_ARENA_MAX, 1);
    mallopt(M_MMAP_THRESHOLD, 1 << 29);
    mallopt(M_TRIM_THRESHOLD, 1 << 29);
    std::vector<char>(1 << 28, 1);
    benchmark::Initialize(&count, arguments);
    benchmark::RunSpecifiedBenchmarks();
}
