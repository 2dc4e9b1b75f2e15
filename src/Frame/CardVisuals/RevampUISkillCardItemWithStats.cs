using Brimvale.Common.CardUpgrades;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Cards;

/// <summary>The whole face of a card: its art, what it does, a star for each time that it can be picked, and its upgraded effect.</summary>
public sealed class RevampUISkillCardItemWithStats : Component
{
    const string OPEN = "<style=cardTrigger>";
    const string CLOSE = "</style>";

    RevampUISkillCardItem _skillCardItem;
    Text _skillDescriptionText;
    Text _skillTriggerText;
    Text _skillUpgradedEffectText;
    UISkillCardStarsLayout _starsLayout;
    Button? _seeMoreButton;

    /// <summary>Says that a higher level brings a further effect; screens that have no use for it leave it out.</summary>
    SceneObject? _skillUpgradedEffectLockedParent;

    /// <summary>Hidden on ultimate cards, which have no levels to show.</summary>
    List<SceneObject> _levelElements = [];

    ISkillCardService _skillCards;
    ICardUpgradeService _cardUpgrades;

    public event Action? MoreInfoClick;

    public UISkillCardStarsLayout Stars => _starsLayout;

    void Initialize(ISkillCardService skillCards, ICardUpgradeService cardUpgrades) =>
        (_skillCards, _cardUpgrades) = (skillCards, cardUpgrades);

    /// <summary>Takes the condition off the start of a description; false when it has none there.</summary>
    public static bool TrySplitTrigger(string input, out string trigger, out string description)
    {
        var end = input.StartsWith(OPEN, StringComparison.Ordinal) ? input.IndexOf(CLOSE, OPEN.Length, StringComparison.Ordinal) : -1;
        (trigger, description) = end < 0 ? ("", input) : (input[OPEN.Length..end], input[(end + CLOSE.Length)..]);
        return end >= 0;
    }

    public void ShowSkill(ISkillCardDefinition skill, int currentActivationsCount, int level, BigFloat defenseFactor,
        bool animateReveal = true) => ShowSkill(skill, currentActivationsCount, level, level, defenseFactor, animateReveal);

    /// <param name="compareToLevel">Numbers and stars that this level lacks are marked as new.</param>
    public void ShowSkill(ISkillCardDefinition skill, int currentActivationsCount, int level, int compareToLevel, BigFloat defenseFactor,
        bool animateReveal)
    {
        _skillCardItem.SetData(skill, level, animateReveal);
        var item = _skillCards.GetServiceItem(skill, level);
        var before = compareToLevel == level ? null : _skillCards.GetServiceItem(skill, compareToLevel);
        var statsBefore = before?.GetStatsDictionaryForCurrentLevel(includeMainStats: true);

        var text = item.GetDescription(ISkillCardServiceItem.DescriptionType.Main, statsBefore, defenseFactor);
        TrySplitTrigger(text, out var trigger, out var description);
        ShowIfAny(_skillTriggerText, trigger);
        _skillDescriptionText.Value = OnPaper(description.Trim());

        var picks = skill.HasLimitedActivations() ? item.GetMaxActivationsCount() : 0;
        _starsLayout.Show(picks, currentActivationsCount, picks - (before?.GetMaxActivationsCount() ?? picks));

        RefreshSecondaryEffect(item, statsBefore, defenseFactor);
        foreach (var element in _levelElements) element.SetActive(skill.GetRarityData().GetRarityType() != SkillRarityType.Ultimate);
    }

    public void ToggleMoreInfoButton(bool value) => _seeMoreButton?.Object.SetActive(value);

    /// <summary>The light green of a grown number cannot be read on the card's cream.</summary>
    static string OnPaper(string words) =>
        words.Replace(TextPainter.DefaultStatValueColor.ToRgbHex(), TextPainter.PantheonUnitStatValueColor.ToRgbHex());

    static void ShowIfAny(Text text, string words)
    {
        text.Value = OnPaper(words);
        text.Object.SetActive(words != "");
    }

    void RefreshSecondaryEffect(ISkillCardServiceItem item, Dictionary<StatAttribute, StatInfo>? statsBefore, BigFloat defenseFactor)
    {
        const ISkillCardServiceItem.DescriptionType secondary = ISkillCardServiceItem.DescriptionType.Secondary;
        var card = item.GetDefinition();
        var maxLevel = _cardUpgrades.GetServiceItem(card.GetDefinitionId())?.GetMaxLevel() ?? 0;
        var hasEffectInTheEnd = _skillCards.GetServiceItem(card, maxLevel).GetDescription(secondary, null, defenseFactor) != "";
        var effect = hasEffectInTheEnd ? item.GetDescription(secondary, statsBefore, defenseFactor) : "";

        ShowIfAny(_skillUpgradedEffectText, effect);
        _skillUpgradedEffectLockedParent?.SetActive(hasEffectInTheEnd && effect == "");
    }

    void BUTTON_ShowDetailedCard() => MoreInfoClick?.Invoke();
}
