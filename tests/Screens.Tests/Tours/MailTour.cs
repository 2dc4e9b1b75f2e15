/*
 * Walks the mailbox from empty through full to claimed, and on to the player's profile. `Post`
 * fills it between the first two stops, so the empty list must be visited first.
 */
using Brimvale.Common.Mail;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;

namespace Brimvale.Screens.Tests.Tours;

public sealed class MailTour : Tour
{
    public override Stop[] Stops =>
    [
        new("empty", "menu mail"),
        new("menu", "Escape menu", Before: Post),
        new("letters", "mail"),
        new("letter", "letter-row"),
        new("clear", "Escape clear"),
        new("claimed", "cancel", Before: game => game.Get<IMailService>().ClaimAllLettersRewardsAsync()),
        new("profile", "Escape menu myProfile"),
    ];

    /// <summary>
    /// Runs while the empty mailbox is still open; the presses of its stop then leave it, and
    /// "mail" opens it again with the letters. Their dates count back from the server's time, so
    /// five minutes, seven hours and nine days stay the ages whatever the clock says.
    /// </summary>
    static void Post(TestGame game)
    {
        var (mail, kinds, rewards) = (game.Get<IMailService>(), game.Get<ILetterTemplateProvider>(), game.Get<IRewardsService>());
        var now = game.Get<IDateTimeService>().ServerNow;
        mail.CreateLetter("rush", kinds.GetBattleRushEndTemplate(), now.AddMinutes(-5),
        [
            rewards.CreateCoinsReward(500), rewards.CreatePetEggsReward(4), rewards.CreateDiamondsReward(20),
            rewards.CreateHeroTokensReward(30), rewards.CreatePetFoodReward(50),
        ], "mail.welcome");
        mail.CreateLetter("quests", kinds.GetGuildQuestsEndedTemplate(), now.AddHours(-7), [rewards.CreateDiamondsReward(120)]);
        // Null makes this the one letter without rewards.
        mail.CreateLetter("festival", kinds.GetSpecialDaysEventEndTemplate(), now.AddDays(-9), null);
    }
}
