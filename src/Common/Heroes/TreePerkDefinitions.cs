/*
 * Defines three kinds of node in a hero's tree: one gives a card, one opens a card slot, one
 * raises stats. Each sealed class fixes its TreePerkType, so the type tells callers which kind
 * they hold. The card and talent nodes also implement an interface through which their content is
 * read, while the slot node carries no content and only overrides its price.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.SkillCards;

namespace Brimvale.Common.Heroes;

/// <summary>A node that unlocks a card for the hero's deck.</summary>
public interface ICardTreePerkDefinition : IHeroTreePerkDefinition
{
    ISkillCardDefinition Card { get; }

    string GetSkillCardDefinitionId();
}

/// <summary>A node that raises stats.</summary>
public interface ITalentTreePerkDefinition : IHeroTreePerkDefinition
{
    MetaStatsBonus GetMetaStatBonus();
    string GetIcon();
    string GetName(ILocalizationService localization);
    string GetDescription(ILocalizationService localization);
}

public sealed class CardTreePerkDefinition : AHeroTreePerkDefinition, ICardTreePerkDefinition
{
    SkillBase _skillCardReference;

    public override TreePerkType TreePerkType => TreePerkType.Card;
    public ISkillCardDefinition Card => _skillCardReference;

    public string GetSkillCardDefinitionId() => _skillCardReference.Id;

    protected override void OnLoaded()
    {
        // Card and GetSkillCardDefinitionId use the reference unchecked, so a node without a card
        // has to fail at loading.
        if (_skillCardReference == null) throw new InvalidDataException($"Missing skill for CardTreePerkDefinition {Id}");
    }
}

public sealed class SlotUnlockTreePerkDefinition : AHeroTreePerkDefinition
{
    public override TreePerkType TreePerkType => TreePerkType.CardSlotUnlock;

    /// <summary>
    /// Ignores the level's price: given 30, it still returns 0.
    /// </summary>
    public override int GetHeroTokenPrice(int defaultLevelPrice) => 0;
}

public sealed class TalentTreePerkDefinition : AHeroTreePerkDefinition, ITalentTreePerkDefinition
{
    public string Icon = "";
    public StringWithTranslation Name = StringWithTranslation.Empty;
    public MetaStatsBonus MetaStatsBonus = new();

    public override TreePerkType TreePerkType => TreePerkType.Talent;

    public MetaStatsBonus GetMetaStatBonus() => MetaStatsBonus;
    public string GetIcon() => Icon;
    public string GetName(ILocalizationService localization) => localization.GetTranslation(Name);
    /// <summary>
    /// Built from the bonus itself, so it follows the stats; only the name is a stored text.
    /// </summary>
    public string GetDescription(ILocalizationService localization) => MetaStatsBonus.GenerateDescription(localization);
}
