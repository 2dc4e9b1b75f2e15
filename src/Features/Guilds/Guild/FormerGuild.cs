using Brimvale.Common.Guild;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Mail;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;

namespace Brimvale.Features.Guilds;

/// <summary>
/// Whoever has left a guild finds in the mail what was still theirs to claim there. The game server sends that, but for a claim that it had
/// granted when the player left, and whose answer was lost.
/// </summary>
public sealed class FormerGuild : IDisposable
{
    const string ShareText = "mail.share.text";

    readonly IGuildService _guilds;
    readonly IGuildEffortService _jar;
    readonly IGuildAchievementService _achievements;
    readonly IBackendCalendarService _calendar;
    readonly IRewardsService _rewards;
    readonly IMailService _mail;
    readonly ILetterTemplateProvider _letters;
    readonly IDateTimeService _time;
    readonly Container _container;
    string _guildID;

    public FormerGuild(IGuildService guilds, IGuildEffortService jar, IGuildAchievementService achievements,
        IBackendCalendarService calendar, IRewardsService rewards, IMailService mail, ILetterTemplateProvider letters,
        IDateTimeService time, Container container)
    {
        (_guilds, _jar, _achievements, _calendar, _rewards) = (guilds, jar, achievements, calendar, rewards);
        (_mail, _letters, _time, _container, _guildID) = (mail, letters, time, container, guilds.GetUserGuildInfo().GetID());
        guilds.OnGuildChanged += LookForShare;

        // It comes every minute, so that no lost answer is the last.
        calendar.OnInstancesUpdated += AskForLostClaims;
    }

    public void Dispose()
    {
        _guilds.OnGuildChanged -= LookForShare;
        _calendar.OnInstancesUpdated -= AskForLostClaims;
    }

    void LookForShare()
    {
        var (former, present) = (_guildID, _guilds.GetUserGuildInfo().GetID());
        _guildID = present;
        if (former != "" && former != present) _mail.FetchGifts();
        AskForLostClaims();
    }

    // In a guild they are still on offer.
    void AskForLostClaims()
    {
        if (_guilds.HasGuild() || !_mail.IsLoaded()) return;
        _jar.ClaimLostJars(() => Send(_jar.GetConfig().GetRewards(_container)));
        _achievements.ClaimLostTiers(tokens => Send([_rewards.CreateGuildTokensReward(int.CreateSaturating(tokens))]));
    }

    void Send(IEnumerable<IReward> rewards) => _mail.CreateLetter(
        Guid.NewGuid().ToString(), _letters.GetGuildRaidEndedTemplate(), _time.ServerNow, [.. rewards], ShareText);
}
