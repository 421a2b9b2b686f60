using System.Net;

namespace Oravine.StandIn;

internal static class Html
{
    private const string Look = """
        :root { color-scheme: light dark; font: 16px/1.5 system-ui, sans-serif }
        body { max-width: 60rem; margin: 2rem auto; padding: 0 1rem }
        article { border: 1px solid #8886; border-radius: .5rem; padding: 0 1rem 1rem; margin: 1rem 0 }
        table { border-collapse: collapse } td, th { text-align: left; vertical-align: top; padding: .2rem 1rem .2rem 0 }
        textarea { width: 100%; box-sizing: border-box; font: inherit }
        input, select, button { font: inherit } .text { white-space: pre-wrap } .staff { margin-left: 3rem }
        img { max-width: 20rem; max-height: 12rem }
        """;

    public static string Text(string text) => WebUtility.HtmlEncode(text);

    /// <param name="rows">Cells that are HTML already.</param>
    public static string Table(string[] heads, IEnumerable<string[]> rows)
    {
        return $"<table>{Row("th", heads)}{string.Concat(rows.Select(row => Row("td", row)))}</table>";

        static string Row(string kind, string[] cells) => $"<tr>{string.Concat(cells.Select(cell => $"<{kind}>{cell}"))}";
    }

    public static IResult Page(string title, string body) => Results.Content($"""
        <!DOCTYPE html>
        <html lang="en">
        <meta charset="utf-8">
        <title>{Text(title)}</title>
        <style>{Look}</style>
        <h1>{Text(title)}</h1>
        {body}
        """, "text/html;charset=utf-8");
}
