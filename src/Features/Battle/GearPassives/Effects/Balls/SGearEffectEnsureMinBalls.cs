using Brimvale.Common.SkillCards;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Fills the purse up to a minimum.</summary>
public sealed class SGearEffectEnsureMinBalls : SGearPassiveEffectBase
{
    IBattleWithSkillCards _battle;

    void Construct(IBattleWithSkillCards battle) => _battle = battle;

    protected override void Execute()
    {
        if (_battle.GetExperienceBalls() >= Rounded(Keys.MinBalls)) return;

        _battle.SetExperienceBalls(Rounded(Keys.MinBalls));
        ShowCue();
    }
}
