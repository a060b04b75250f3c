// The app is one per process, so its tests take turns.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
