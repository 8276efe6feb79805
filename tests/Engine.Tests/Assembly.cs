// The engine and the game keep one application per process, so tests take turns.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
