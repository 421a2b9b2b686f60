/*
 * Checks typing, editing and focus in text fields, on a headless stage with one canvas. The
 * constructor places a field and taps it, so each test starts with the focus in it. Hand types and
 * strikes keys as a player would; held keys such as Shift are reported to the stage's input
 * directly and have to be let go again.
 */
using System.Numerics;
using Oravine.Engine;

namespace Oravine.EngineTests;

public class InputFieldTests
{
    private readonly Headless ui = Headless.Open(root => root.AddChild("Canvas").Add<Canvas>());
    private readonly InputField field;

    public InputFieldTests()
    {
        var node = ui.Stage.Find("Canvas")!.AddChild("field");
        node.Frame.Size = new Vector2(300, 40);
        node.Add<Plate>();
        field = node.Add<InputField>();
        field.Placeholder.Text = "Name";
        ui.Frame(0.01);
        ui.Hand.Tap(node);
    }

    [Fact]
    public void Typing_pasting_and_correcting_work_on_whole_letters()
    {
        var ended = "";
        field.Ended += text => ended = text;
        field.Limit = 5;

        // The e and its combining accent are two chars but one letter, so the second Backspace
        // removes both.
        ui.Hand.Type("黎明e\u0301x");
        ui.Hand.Strike(Key.Backspace);
        ui.Hand.Strike(Key.Backspace);
        Assert.Equal("黎明", field.Text);

        // Pasted at the start, the text loses its line break, and the limit of 5 leaves room for
        // three letters: 港, a and a space.
        Clipboard.Text = "港\na long name";
        ui.Hand.Strike(Key.Home);
        ui.Stage.Input.ReportKey(Key.Control, true);
        ui.Hand.Strike(Key.V);
        // Pasting nothing over the selected text must leave it as it is.
        Clipboard.Text = "";
        ui.Hand.Strike(Key.A);
        ui.Hand.Strike(Key.V);
        ui.Stage.Input.ReportKey(Key.Control, false);
        Assert.Equal("港a 黎明", field.Text);

        ui.Hand.Strike(Key.Enter);
        Assert.Equal("港a 黎明", ended);
        // Enter has ended the input, so z goes nowhere.
        ui.Hand.Type("z");
        Assert.Equal("港a 黎明", field.Text);
    }

    [Fact]
    public void A_field_that_is_gone_gets_neither_letters_nor_Escape()
    {
        var ended = 0;
        field.Ended += _ => ended++;
        field.Node.IsOn = false;
        ui.Hand.Type("a");
        Assert.Equal((null, "", 1), (ui.Stage.Input.Focus, field.Text, ended));

        field.Node.IsOn = true;
        field.Focus();
        ui.Stage.Scenes.Load("Test");
        ui.Hand.Type("b");
        ui.Frame(0.01);
        // Ended still stands at 1: a field that goes with its scene gets no letter and doesn't end
        // a second time.
        Assert.Equal((null, "", 1), (ui.Stage.Input.Focus, field.Text, ended));
    }

    [Fact]
    public void The_caret_moves_between_lines()
    {
        field.HasLines = true;
        field.Label.Align = Align.UpperLeft;
        field.Text = "one\ntwo";
        // The caret starts behind two, so Up leads behind one.
        ui.Hand.Strike(Key.Up);
        ui.Hand.Type("!");
        ui.Hand.Strike(Key.Down);
        ui.Hand.Type("?");

        Assert.Equal("one!\ntwo?", field.Text);
    }

    [Fact]
    public void A_letter_is_sent_with_Enter_and_gets_new_lines_with_Shift()
    {
        var sent = 0;
        field.HasLines = true;
        field.Submitted += () => sent++;
        ui.Hand.Type("one");
        ui.Stage.Input.ReportKey(Key.Shift, true);
        ui.Hand.Strike(Key.Enter);
        ui.Stage.Input.ReportKey(Key.Shift, false);
        ui.Hand.Type("two");
        ui.Hand.Strike(Key.Enter);

        Assert.Equal(("one\ntwo", 1), (field.Text, sent));
    }

    /// <summary>What lies behind the form is none of it.</summary>
    [Fact]
    public void Tab_leads_round_the_fields_of_a_form()
    {
        var form = ui.Stage.Find("Canvas")!.AddChild("form");
        form.Add<Form>();
        var (name, hidden, letter) = (Add(), Add(), Add());
        hidden.Node.IsOn = false;
        (letter.HasLines, name.Text, letter.Text) = (true, "Ann", "Dear");
        ui.Stage.Input.FocusOn(letter);

        // From the last field Tab wraps round to name, past the hidden one, and typing replaces
        // Ann. Back in letter, which has lines, typing adds to Dear instead.
        ui.Hand.Strike(Key.Tab);
        ui.Hand.Type("Mira");
        ui.Stage.Input.ReportKey(Key.Shift, true);
        ui.Hand.Strike(Key.Tab);
        ui.Stage.Input.ReportKey(Key.Shift, false);
        ui.Hand.Type("!");

        Assert.Equal(("Mira", "Dear!", "", ""), (name.Text, letter.Text, hidden.Text, field.Text));

        InputField Add() => form.AddChild("field").Add<InputField>();
    }

    [Fact]
    public void Tags_are_shown_as_typed_and_the_placeholder_makes_room()
    {
        Assert.True(ui.Hand.Shows("Name"));
        ui.Hand.Type("<b>Rome</b>");

        Assert.Equal("<b>Rome</b>", field.Label.Layout.Letters);
        Assert.False(ui.Hand.Shows("Name"));
    }

    /// <summary>
    /// The form's node carries this component, and Tab stays among the fields below that node.
    /// </summary>
    private sealed class Form : Component, IHearsBack
    {
        public bool OnBack() => true;
    }
}
