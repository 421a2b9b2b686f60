using System.Net.Http.Headers;
using System.Text;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <param name="Save">None when nothing came.</param>
/// <param name="Notice">Why, in English, to be looked up; empty when nobody answered.</param>
public sealed record DownloadedData(byte[]? Save, string Notice = "");

/// <summary>
/// The publisher's second store, with one text for each player. It wants forms without any escaping, and its answers are cut at their quotes.
/// The game itself keeps its saves in <see cref="GameArchive"/>.
/// </summary>
/// <param name="device">Remembers the version that was accepted last.</param>
public sealed class ReadJsondata(OnlineServices online, SettingsStore device, string programVersion)
{
    private const int MostBytes = 48 << 20, PieceOfEmptyAnswer = 11, PieceWithSave = 18;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(90);

    /// <param name="player">His number at the publisher's program.</param>
    /// <param name="json">A save in Base64.</param>
    public async Task<bool> SetDataToService(string player, string json)
    {
        var version = UploadNote.NextVersion(device.Load(DeviceData.CurrentVersion) ?? "", programVersion);
        var record = Json.Write(new Date { Version = version, ByteDate = json });
        if (!(await Post("uploadgamedata", $"{Player(player)}&data={record}")).Contains("upload data success", StringComparison.Ordinal)) return false;

        device.Save(version, DeviceData.CurrentVersion);
        return true;
    }

    public async Task<DownloadedData> GetDataToService(string player)
    {
        var answer = await Post("downloadgamedata", Player(player));
        if (answer == "") return new(null);
        if (!answer.Contains("download data success", StringComparison.Ordinal)) return new(null, "Download failed! Please try again later.");

        var pieces = answer.Split('"');
        if (pieces.ElementAtOrDefault(PieceOfEmptyAnswer) == "") return new(null, "No cloud data, please upload first and then pull!");

        var save = (pieces.ElementAtOrDefault(PieceWithSave) ?? "").Replace(' ', '+').TrimEnd('\\');
        var bytes = new byte[save.Length];
        return save != "" && Convert.TryFromBase64String(save, bytes, out var length)
            ? new(bytes[..length])
            : new(null, "Download failed! Please try again later.");
    }

    private static string Player(string id) => $"gamename=OravinePayVersion&unique_id={id}";

    private async Task<string> Post(string path, string form)
    {
        var answer = await online.AskLong(online.Settings.GameDataServer, server => new HttpRequestMessage(HttpMethod.Post, new Uri(server, path))
        {
            Content = new StringContent(form, Encoding.UTF8, MediaTypeHeaderValue.Parse("application/x-www-form-urlencoded")),
        }, Patience, MostBytes);
        return answer.Outcome == WebOutcome.Answered ? answer.Text : "";
    }

    /// <summary>As it lies there.</summary>
    private sealed class Date
    {
        public string Version = "", ByteDate = "";
    }
}
