// The engine keeps one game in a process, so tests take turns.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
