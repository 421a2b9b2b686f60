using Xunit.Sdk;
using Xunit.v3;

// The language, the window and the root of the program are one for the whole process.
[assembly: Parallelization(Mode = ParallelMode.None)]
