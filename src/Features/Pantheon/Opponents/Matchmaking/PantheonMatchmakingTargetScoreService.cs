using Brimvale.Common.Pantheon;
using Brimvale.Common.PlayerLevel;

namespace Brimvale.Features.Pantheon.Opponents;

/// <summary>
/// The opponent has as many blue stars as the player has glory, but is never much weaker or stronger than the player's own stars make them.
/// Heroes who do badly in the lanes meet weaker opponents.
/// </summary>
public sealed class PantheonMatchmakingTargetScoreService(IPantheonSeasonService season, IBlueStarsService blueStars,
    IBlueStarsPowerService power, IPantheonRemoteConfigService tuning, ILog log) : IPantheonMatchmakingTargetScoreService
{
    public long CalculateOpponentTargetScore(string? playerHeroDefinitionId, string opponentHeroDefinitionId)
    {
        var ratio = CoefficientOf(opponentHeroDefinitionId) / CoefficientOf(playerHeroDefinitionId);
        var (byStars, byScore) = (GetPowerAtStarsClamped(blueStars.GetAmount()), GetPowerAtStarsClamped(season.Score));
        var lower = byStars / tuning.GetOpponentTargetScoreBottomAdjustmentFactor();
        var upper = byStars * tuning.GetOpponentTargetScoreTopAdjustmentFactor();
        var target = byScore >= upper ? upper : byScore <= lower ? lower : byScore;
        return power.GetBlueStarsAtPower(target * ratio);
    }

    BigFloat GetPowerAtStarsClamped(long stars) => power.GetPowerAtStars(Math.Clamp(stars, 0, power.Config.MaxLevel));

    float CoefficientOf(string? heroId)
    {
        var coefficient = tuning.GetHeroBalanceCoefficient(heroId);
        if (coefficient > 0) return coefficient;
        log.Error($"The league's tuning gives {heroId} the coefficient {coefficient}, which counts as 1.");
        return 1;
    }
}
