using Xunit;

// The language, the window and the root of the program are one for the whole process.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
