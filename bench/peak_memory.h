#pragma once
#include <benchmark/benchmark.h>
#include <sys/resource.h>

// The peak memory of the whole program so far, so a benchmark that reports it is best run alone.
inline void count_peak_memory(benchmark::State& bench) {
    rusage used{};
    getrusage(RUSAGE_SELF, &used);
    bench.counters["peak_MB"] = static_cast<double>(used.ru_maxrss) / 1024;
}
