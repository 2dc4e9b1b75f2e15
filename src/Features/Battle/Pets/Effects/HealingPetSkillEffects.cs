/*
 * Three ways for a pet to help its hero, each sized by the hero's health stat. The heal and the
 * shield act directly in ActivationStarted, while regeneration only supplies its stacks and
 * parameters to StatusPetSkillEffect, which applies them.
 */
namespace Brimvale.Features.Battle.Units;

/// <summary>Heals the hero at once.</summary>
public sealed class HealPetSkillEffect : BasePetSkillEffect
{
    public override void ActivationStarted() =>
        Hero.AddHealth(ShareOfHealth(SA.PetSkillsStats.Heal.HealPercent), showText: true, applyHealthEfficiency: true);
}

/// <summary>Heals the hero in each of his next turns.</summary>
public sealed class HealRegenPetSkillEffect : StatusPetSkillEffect
{
    protected override StatAttribute Stacks => SA.PetSkillsStats.HealRegen.HealRegenStackCount;

    /// <summary>
    /// The share is worked out anew at each application, also when saved turns are restored: 2000
    /// health at 5 per cent gives 100.
    /// </summary>
    protected override StatusEffectParameters CreateParameters(int stacks) =>
        new HealRegenStatusEffectParameters(stacks, ShareOfHealth(SA.PetSkillsStats.HealRegen.HealPercent));
}

/// <summary>Adds to the hero's shield.</summary>
public sealed class ShieldPetSkillEffect : BasePetSkillEffect
{
    static readonly Color NumberColor = new(0, 1, 1, 1);

    IDamageNumbersService _numbers;

    void Construct(IDamageNumbersService numbers) => _numbers = numbers;

    public override void ActivationStarted()
    {
        // Computed once, so that the number shown is the amount handed to AddShield.
        var shield = ShareOfHealth(SA.PetSkillsStats.Shield.ShieldPercent);
        Hero.AddShield(shield);
        _numbers.ShowDNP_Number(shield, NumberColor, Hero.Transform.Position, isCrit: false, showPlusSign: true, isEnemy: false,
            Hero.InstanceId);
    }
}
