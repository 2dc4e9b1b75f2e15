/*
 * Fills mail templates for a refused fight and for a finished raid's rewards, stamped with the
 * server's time.
 */
using Brimvale.Common.Mail;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;

namespace Brimvale.Features.Guilds;

/// <summary>What the raid tells a player who doesn't look at it any more.</summary>
public sealed class RaidLetters(
    IMailService mail, ILetterTemplateProvider templates, IGuildErrorsConfig errors, IDateTimeService time)
{
    public void TellOfRefusedFight(string errorCode) => mail.CreateLetter(
        Guid.NewGuid().ToString(), templates.GetGuildRaidFightRefusedTemplate(), time.ServerNow, rewards: null,
        ReasonKeyOf(errorCode));

    public string ReasonKeyOf(string errorCode) => errors.GetTranslation(errorCode).Key;

    /// <summary>
    /// The letter's id comes from the event, so repeated calls for one raid use the same id,
    /// whereas each refused fight gets a fresh one.
    /// </summary>
    public void SendPay(string eventID, List<IReward> rewards) =>
        mail.CreateLetter($"guild-raid-ended-{eventID}", templates.GetGuildRaidEndedTemplate(), time.ServerNow, rewards);
}
