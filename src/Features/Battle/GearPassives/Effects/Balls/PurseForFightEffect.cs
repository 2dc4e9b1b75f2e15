using Brimvale.Common.SkillCards;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>A stat change that the balls in the purse earn for the fight at hand.</summary>
public abstract class PurseForFightEffect : SGearPassiveEffectBase
{
    IBattleWithSkillCards _battle;

    protected int BankedBalls => _battle.GetExperienceBalls();

    protected override bool OutlastsResume => false;

    void Construct(IBattleWithSkillCards battle) => _battle = battle;

    protected override void OnCreated()
    {
        base.OnCreated();
        Listen.FightStart(RemoveModifiers);
        Listen.FightEnd(RemoveModifiers);
    }

    protected void SetBuff(SerializableMetaStatModifier change, float value)
    {
        RemoveModifiers();
        AddModifier(change, value);
        ShowCue();
    }
}
