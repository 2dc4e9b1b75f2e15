using Brimvale.Features.Battle.Passives;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.SkillCardEffects;

/// <summary>Every subwave begins with more evasion, which lasts for a number of attacks.</summary>
public sealed class SkillIntroBallet : OnWavePassive
{
    static SharedCardsStats Cards => SA.CardsStats.SharedCards;

    protected override void OnUnitInitialize()
    {
        base.OnUnitInitialize();
        Attackable.OnAfterTakeDamage += CountAttack;
        Attackable.OnEvade += CountAttack;
    }

    protected override void TryUnsubscribe()
    {
        base.TryUnsubscribe();
        Attackable.OnAfterTakeDamage -= CountAttack;
        Attackable.OnEvade -= CountAttack;
    }

    protected override void TriggerEffect()
    {
        CreditCardsOf(Cards.IntroBalletAdditionalEvasionChance);
        Restart(_unit.GetStat(Cards.IntroBalletAdditionalEvasionChance));
    }

    // The attacks are counted down on the card's own stat, so that they are saved with it.
    void CountAttack(DamageInstance hit)
    {
        var hitsLeft = Cards.IntroBalletHitCount;
        if (_unit.GetStat(hitsLeft) > 1) _unit.Stats.AddModifier(hitsLeft, -1, StatModType.Flat, hitsLeft.GetDefinitionId());
        else Restart(evasion: 0);
    }

    void Restart(BigFloat evasion)
    {
        _unit.RemoveBoosts(Cards.IntroBalletHitCount, Cards.IntroBalletHitCount);
        _unit.SetBoost(SA.Evasion, Cards.IntroBalletAdditionalEvasionChance, evasion);
    }
}
