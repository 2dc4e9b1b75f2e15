/*
 * Offers testers shortcuts for the season pass: setting or gaining points, unlocking the paid
 * track and marking the tutorial as done, all through the game's services.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Cheats;
using Brimvale.Common.Rewards;
using Brimvale.Common.SeasonPass;
using Brimvale.Common.Tutorial;

namespace Brimvale.Features.SeasonPass;

public sealed class SeasonPassCheats(ISeasonPassService pass, IRewardsService rewards, ITutorialService tutorial) : ICheatPage
{
    const int TestXP = 125;

    public string Title => "Season pass";

    /// <summary>
    /// Points typed in are clamped before the cast, so 25,000 sets 10,000. The gain button creates
    /// a reward and claims it instead of setting the total.
    /// </summary>
    public IEnumerable<Cheat> GetCheats() =>
    [
        CheatNumber.Whole("Points", pass.GetCurrentTotalXP(), xp => pass.SetXP((int)Math.Clamp(xp, 0, 10_000))),
        new CheatButton($"Gain {TestXP} points", () => rewards.CreateSeasonPassExperienceReward(TestXP)
            .Claim(EAnalyticsPlacementType.season_pass_quest, EAnalyticsRewardSourceType.gameplay)),
        new CheatButton("Give the paid track", pass.ActivatePremium),
        new CheatButton("Skip the lesson", () => tutorial.SetIsSeasonPassCompleted(true)),
    ];
}
