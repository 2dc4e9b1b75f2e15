using Brimvale.Common.Guild;
using Brimvale.Common.Mail;

namespace Brimvale.Features.Guilds;

/// <summary>Whoever has left a guild finds in the mail what was still theirs to claim there.</summary>
public sealed class FormerGuild : IDisposable
{
    readonly IGuildService _guilds;
    readonly IMailService _mail;
    string _guildID;

    public FormerGuild(IGuildService guilds, IMailService mail)
    {
        (_guilds, _mail, _guildID) = (guilds, mail, guilds.GetUserGuildInfo().GetID());
        guilds.OnGuildChanged += LookForShare;
    }

    public void Dispose() => _guilds.OnGuildChanged -= LookForShare;

    void LookForShare()
    {
        var (former, present) = (_guildID, _guilds.GetUserGuildInfo().GetID());
        _guildID = present;
        if (former != "" && former != present) _mail.FetchGifts();
    }
}
