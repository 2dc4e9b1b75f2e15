using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.HeroKits.Companions;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Fenna;

/// <summary>Fenna eats her ents, and has a share of their strength until the fight is over or she falls.</summary>
public sealed class DruidConsumeTreesSkillBehaviour : UnitActionBehaviour
{
    public const string ConsumeTreesBonusToStats = "Druid Consume Trees Bonus To Stats";

    /// <summary>After the percentages, so that they don't multiply it.</summary>
    const int BonusOrder = 300;

    /// <summary>Flies from each ent to her.</summary>
    string? _consumeEffect;

    string? _consumeSound;

    InGameEventsContainer _events;
    IAudioService _audio;

    static StatAttribute[] EatenStats => [SA.Health, SA.Attack, SA.Defense, SA.CritChance, SA.CritDamage];

    DruidTreeEntsController Ents => field ??= GetComponent<DruidTreeEntsController>()!;

    void Construct(InGameEventsContainer events, IAudioService audio) => (_events, _audio) = (events, audio);

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);

        // The ents that come with her again would be the stronger for every meal before.
        Owner.OnRevive += _ => Digest();
    }

    public override bool CanUse() => base.CanUse() && Ents.AnyEntAlive() && Unit.GetStat(SA.DruidConsumeTreesWithAdditionalPercent) > 0;

    public override IEnumerator OnAttackCoroutine()
    {
        var ents = Ents.GetAliveEntsList();
        AddEntStatsToHero(ents);
        _audio.PlaySfx(_consumeSound);
        Unit.FlashCards(SA.DruidConsumeTreesWithAdditionalPercent);
        foreach (var ent in ents)
        {
            ent.GetAttackable().PlayEffect(_consumeEffect)?.FlyTo(Unit.Animation.Character.BodyPoint);
            CompanionGroup.Dissolve(ent);
        }

        yield return null;
    }

    protected override void OnEnabled() => _events.OnWaveOrSubWaveEnd += Digest;

    protected override void OnDisabled() => _events.OnWaveOrSubWaveEnd -= Digest;

    void AddEntStatsToHero(List<UnitBehaviour> ents)
    {
        var share = Unit.GetStat(SA.DruidConsumeTreesWithAdditionalPercent) / 100;
        foreach (var stat in EatenStats)
        {
            var sum = ents.Aggregate(BigFloat.Zero, (total, ent) => total + ent.GetStat(stat));
            Unit.Stats.AddModifier(stat, new StatModifier(sum * share, StatModType.Flat, BonusOrder, ConsumeTreesBonusToStats));
        }
    }

    void Digest()
    {
        foreach (var stat in EatenStats) Unit.Stats.RemoveAllModifiersFromSource(stat, ConsumeTreesBonusToStats);
    }
}
