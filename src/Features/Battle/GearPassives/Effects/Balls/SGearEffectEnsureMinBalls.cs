using Brimvale.Common.Pantheon;
using Brimvale.Common.SkillCards;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Fills the purse up to a minimum.</summary>
public sealed class SGearEffectEnsureMinBalls : SGearPassiveEffectBase
{
    IBattleWithSkillCards _battle;

    void Construct(IBattleWithSkillCards battle) => _battle = battle;

    protected override void Execute()
    {
        // A lane of the league holds energy instead, whose cap lies below any minimum: filling it up would never end.
        if (_battle is IPantheonLaneBattleService || _battle.GetExperienceBalls() >= Rounded(Keys.MinBalls)) return;

        _battle.SetExperienceBalls(Rounded(Keys.MinBalls));
        ShowCue();
    }
}
