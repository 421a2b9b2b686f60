using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>Who speaks for an event: a governor, or the character of its faction.</summary>
public static class EventHost
{
    private static readonly (float, float) Size = (576, 270);

    /// <param name="hostID">A governor's number, or -1.</param>
    public static string PictureOf(int hostID, int factionID) =>
        hostID < 0 ? $"FactionCharacter_{factionID}_cropped" : new LMGovernor((LMGovernorType)hostID).Portrait();

    /// <param name="title">In English, as the text.</param>
    public static Popup Say(string picture, string title, string text, params PopupButton[] answers) =>
        new(StringForKey(title), StringForKey(text), picture, null, [.. answers]) { Size = Size };
}
