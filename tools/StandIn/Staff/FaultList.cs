namespace Oravine.StandIn;

/// <summary>Which paths misbehave, and a form that makes another one do so.</summary>
internal static class FaultList
{
    private const string Nothing = "nothing";

    public static string Of(Faults faults) => Html.Table(["Path", "Fault"], faults.All.Select(fault => new[]
    {
        Html.Text(fault.Key), Html.Text($"{fault.Value.Reply}, {fault.Value.Delay.TotalSeconds} s, {fault.Value.Status} {fault.Value.Body}"),
    })) + $"""
        <form method="post"><table>
        <tr><td>Path<td><input name="path" value="/" required> “/” for all, “/shop/” for all below it
        <tr><td>What goes wrong<td><select name="fault">
        {string.Concat(Fault.Known.Keys.Order().Prepend(Nothing).Select(name => $"<option>{name}"))}
        </select>
        <tr><td>Seconds before the answer<td><input name="delay" type="number" min="0" step="any">
        <tr><td>Status<td><input name="status" type="number" min="200" max="599">
        <tr><td>Body<td><textarea name="body"></textarea>
        <tr><td>Requests<td><input name="times" type="number" min="0"> all, if empty
        <tr><td><td><label><input name="done" type="checkbox"> The server does what it is asked, and only the answer goes wrong</label>
        </table><button>Set</button></form>
        """;

    /// <summary>A known fault, with whatever else is filled in. A status or a body of one's own needs none.</summary>
    public static Fault? Read(IFormCollection form)
    {
        var fault = Fault.Known.GetValueOrDefault($"{form["fault"]}");
        if (double.TryParse(form["delay"], out var delay)) fault = (fault ?? new(Reply.Usual)) with { Delay = TimeSpan.FromSeconds(delay) };
        if (int.TryParse(form["status"], out var status)) fault = (fault ?? new(Reply.Other)) with { Reply = Reply.Other, Status = status };
        if (form["body"] is [{ Length: > 0 } body]) fault = (fault ?? new(Reply.Other)) with { Reply = Reply.Other, Body = body };
        if (int.TryParse(form["times"], out var times)) fault = fault is null ? null : fault with { Times = times };
        return fault is null || !form.ContainsKey("done") ? fault : fault with { IsDone = true };
    }
}
