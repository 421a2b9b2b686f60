using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Oravine.Core;

namespace Oravine.Bench;

/// <summary>One language read for the first time in a process: at most 40 ms.</summary>
[SimpleJob(RunStrategy.ColdStart, launchCount: 10, warmupCount: 0, iterationCount: 1, invocationCount: 1)]
public class LanguageReading
{
    private const int Texts = 6200;
    private readonly string folder = Directory.CreateTempSubdirectory("oravine-bench").FullName;

    /// <summary>As many and as long texts as the full game has; one in ten with line breaks.</summary>
    [GlobalSetup]
    public void WriteFullLanguage() => File.WriteAllLines(
        Path.Combine(folder, "ChineseSimplified.po"),
        Enumerable.Range(0, Texts).Select(i => $"""
            msgid "Text {i} on %@, about as long as an average one of the whole game is{(i % 10 == 0 ? "\\n" : "")}"
            msgstr "第{i}行的文字%@，长度与游戏中的平均文字相同{(i % 10 == 0 ? "\\n" : "")}"

            """));

    [GlobalCleanup]
    public void CleanUp() => Directory.Delete(folder, recursive: true);

    [Benchmark]
    public TextTable Read() => TextTable.Read(folder, Language.ChineseSimplified);
}
