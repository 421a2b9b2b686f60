/*
 * Serves a fixed list of letters and the attachment of each, and acknowledges the item log. It
 * remembers nothing about players, so a letter's gift can be fetched again and again.
 */
namespace Oravine.StandIn;

/// <summary>Letters from the publisher, the same for everybody, and the log of what players gain and spend.</summary>
public sealed class Mailbox(Func<DateTime> utcNow)
{
    private const int HasAttachment = 1;

    private static readonly (int ID, string Title, string Content, string Attachment)[] Letters =
    [
        (1, "欢迎来到 Oravine", "祝你的第一颗星球早日迎来雨季。", ""),
        (4, "开拓者的礼物", "感谢你的陪伴，请收下这份心意。", "Lumora Points *10"),
    ];

    internal void Map(SignedRequests signed)
    {
        // The time is taken from the clock at each pull, so letters always look as if they had
        // just been sent.
        signed.Map("/pullmail", "game target", _ => new
        {
            error = 0,
            msg = "",
            mails = Letters.Select(letter => new
            {
                id = letter.ID,
                flag = letter.Attachment == "" ? 0 : HasAttachment,
                global = true,
                title = letter.Title,
                content = letter.Content,
                attachment = letter.Attachment,
                time = (long)(utcNow() - DateTime.UnixEpoch).TotalSeconds,
            }),
        });

        // An unknown number yields a default tuple whose Attachment is null. The pattern turns
        // down null and "" alike, so letter 1 and a letter 99 get the same refusal.
        signed.Map("/getattachment", "id game target", sent =>
            Letters.FirstOrDefault(letter => $"{letter.ID}" == sent["id"]).Attachment is { Length: > 0 } gift
                ? new { error = 0, msg = "", attachment = gift }
                : SignedRequests.Refuse(SignedRequests.Declined, "没有附件"));

        signed.Map("/pushitemlog", "game target deviceid logType itemType getMode useMode amount total", _ => SignedRequests.Done);
    }
}
