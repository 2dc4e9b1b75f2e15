using Brimvale.Common.SkillCards;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Heals a share of maximum health for every so many balls in the purse.</summary>
public sealed class SGearEffectHealPerBankedBallsForWaveStart : SGearPassiveEffectBase
{
    IBattleWithSkillCards _battle;

    void Construct(IBattleWithSkillCards battle) => _battle = battle;

    protected override void Execute()
    {
        if (Value(SA.CurrentBalls) is var balls and > 0) Heal(Value(SA.HealthPercent) * MathF.Floor(_battle.GetExperienceBalls() / balls));
    }
}
