using Brimvale.Common.Localization;

namespace Brimvale.Common.SkillCards;

/// <summary>A card that heals at once and is only offered to those who need it.</summary>
public abstract class HealingSkillCard : SkillBase
{
    /// <summary>The share of the maximum health that it heals, before stars.</summary>
    public float HealPercent;

    /// <summary>The effect that plays on whoever is healed; empty for none.</summary>
    public string BuffParticles = "heal";

    /// <summary>Holds {0} for the percentage.</summary>
    public StringWithTranslation HealDescription = StringWithTranslation.Empty;

    public float GetHealPercent(int starLevel) =>
        Math.Min(100, HealPercent + Upgrades.GetModifierTypeValueAtLevel(CardModifierType.HealPercentAdd, starLevel));

    public override string GetBaseDescription(ILocalizationService? localizationService, int starLevel)
    {
        var template = localizationService?.GetTranslation(HealDescription) ?? HealDescription.DefaultValue;
        var percent = GetHealPercent(starLevel);
        return string.Format(template, percent, percent);
    }
}

/// <summary>Heals the hero.</summary>
public sealed class HealSkillCard : HealingSkillCard;

/// <summary>Heals the hero's summons.</summary>
public sealed class HealTargetsSkillCard : HealingSkillCard;
