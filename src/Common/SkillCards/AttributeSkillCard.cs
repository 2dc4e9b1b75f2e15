using Brimvale.Common.Localization;

namespace Brimvale.Common.SkillCards;

/// <summary>A card that changes the hero's stats and may give him passives.</summary>
public sealed class AttributeSkillCard : SkillBase
{
    /// <summary>What every pick adds, and the card's text.</summary>
    public MetaStatsBonus MetaStatsBonus = new();

    /// <summary>The effect that plays on the hero when the card is picked; empty for none.</summary>
    public string BuffParticles = "buff";

    /// <summary>Added to the hero with the first pick.</summary>
    List<Template> _passivePrefabs = [];

    public IReadOnlyList<Template> PassivePrefabs => _passivePrefabs;

    public override string GetBaseDescription(ILocalizationService? localizationService, int starLevel) =>
        MetaStatsBonus.GenerateDescription(localizationService, Color.White);
}
