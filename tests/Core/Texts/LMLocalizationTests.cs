namespace Oravine.Core.Tests;

/// <summary>Switches the language for the whole process, so nothing else may run beside it.</summary>
[CollectionDefinition(nameof(LanguageSwitch), DisableParallelization = true)]
public sealed class LanguageSwitch;

[Collection(nameof(LanguageSwitch))]
public sealed class LMLocalizationTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("oravine-texts").FullName;
    private string choice = "German";

    public LMLocalizationTests()
    {
        Write("German", "Yes", "Ja");
        Write("French", "Yes", "Oui");
        Write("English", "Prompt", "Note");
        LMLocalization.Open(folder, () => choice, chosen => choice = chosen);
    }

    public void Dispose()
    {
        LMLocalization.EventTexts = null;
        LMLocalization.Open("", () => "English", _ => { });
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void After_a_switch_no_old_text_remains()
    {
        Assert.Equal("Ja", LMLocalization.StringForKey("Yes"));

        choice = "French";
        LMLocalization.ForgetLanguage();

        Assert.Equal("French", LMLocalization.CurrentLanguage());
        Assert.Equal("Oui", LMLocalization.StringForKey("Yes"));
        Assert.Equal("Ja", LMLocalization.StringForKeyAndLanguage("Yes", "German"));
    }

    [Fact]
    public void An_English_text_may_read_otherwise_than_its_key()
    {
        choice = "English";

        Assert.Equal(("Note", "Yes"), (LMLocalization.StringForKey("Prompt"), LMLocalization.StringForKey("Yes")));
    }

    /// <summary>Traditional Chinese texts have room beside their places, which only figures need.</summary>
    [Theory]
    [InlineData("/home/王 小明/照片")]
    [InlineData(@"C:\王 小明")]
    [InlineData("新 北京")]
    public void Names_keep_their_blanks_where_the_texts_around_them_lose_theirs(string name)
    {
        choice = "ChineseTraditional";

        Assert.Equal($"火星的照片：{name}", LMLocalization.StringForKey("%@ 的照片：%@", "火星", name).Replace('\u00A0', ' '));
    }

    [Fact]
    public void What_has_no_translation_is_shown_in_English()
    {
        LMLocalization.EventTexts = key => key == "Comet Week" ? "Kometenwoche" : null;

        Assert.Equal("Kometenwoche", LMLocalization.StringForKey("Comet Week"));
        Assert.Equal("5% of Mars", LMLocalization.StringForKey("%@%% of %@", "5", "Mars"));
        Assert.Equal("", LMLocalization.StringForKey(null));
    }

    [Theory]
    [InlineData("ko", "ChineseSimplified")]
    [InlineData("zh", "ChineseSimplified")]
    [InlineData("", "ChineseSimplified")]
    [InlineData("nl", "English")]
    public void The_first_start_follows_the_computer(string device, string expected) =>
        Assert.Equal(expected, LMLocalization.SystemLanguage(device));

    [Fact]
    public void The_first_language_is_stored_and_a_missing_file_leaves_English()
    {
        choice = "";

        Assert.Equal("Yes", LMLocalization.StringForKey("Yes"));
        Assert.Equal(LMLocalization.SystemLanguage(), choice);
    }

    private void Write(string language, string key, string text) =>
        File.WriteAllText(Path.Combine(folder, language + ".po"), $"msgid \"{key}\"\nmsgstr \"{text}\"\n");
}
