using Brimvale.Common.SkillCards;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Nova;

/// <summary>By chance Nova puts on plates of ice, which are good for so many hits.</summary>
public sealed class NovaFrostArmor : WardSkillAction
{
    /// <summary>What a hit on her sounds like while she wears them.</summary>
    string? _iceShieldHitSFX;

    IBattleWithSkillCards? _battle;

    protected override StatAttribute Chance => SA.NovaFrostArmorChance;

    void Construct(IBattleWithSkillCards? battle = null) => _battle = battle;

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        Owner.OnBeforeTakeDamage += OnBeforeTakeDamage;
    }

    protected override int CountCharges() =>
        (int)Unit.GetStat(SA.NovaFrostArmorDuration) * Math.Max((int)Unit.GetStat(SA.SkillMulticastAmount), 1);

    // Scaled like the defence that cards give.
    protected override StatusEffectParameters CreateEffect(int charges, int mostCharges, WardRecord? record) =>
        new FrostArmorEffectParameters(charges, mostCharges, new StatModifier(
            record?.Strength ?? Unit.GetStat(SA.NovaFrostArmorArmor) * (_battle?.GetStatScalersForSkillCards().HealthScaler ?? 1),
            StatModType.Flat));

    void OnBeforeTakeDamage(DamageInstance hit)
    {
        if (Ward == null) return;

        hit.IgnoreHitSoundEffect = true;
        _audioService.PlaySfx(_iceShieldHitSFX);
    }
}
