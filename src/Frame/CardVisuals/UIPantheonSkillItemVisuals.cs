using Brimvale.Common.Localization;
using Brimvale.Common.Pantheon;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Cards;

/// <summary>The whole face of a hex card. Its frame says whom it is aimed at, its plate how rare it is.</summary>
public sealed class UIPantheonSkillItemVisuals : Component
{
    const string Plate = "hex-plate:";

    SceneObject _attackFrame;
    SceneObject _buffFrame;
    Image _picture;
    Image _namePlate;
    Text _name;

    /// <summary>Holds the line that says when the card acts.</summary>
    SceneObject _triggerContainer;

    Text _triggerText;
    Text _descriptionText;
    Text _priceText;

    ISkillCardService _skillCards;
    IHexCardDescriptionSplitter _splitter;
    ILocalizationService _localization;

    void Construct(ISkillCardService skillCards, IHexCardDescriptionSplitter splitter, ILocalizationService localization) =>
        (_skillCards, _splitter, _localization) = (skillCards, splitter, localization);

    /// <summary>Hex cards have neither levels nor stars.</summary>
    public void ShowSkill(ISkillCardDefinition card)
    {
        var isAttack = card.GetSkillCategory()
            is SkillCategory.HexTroopManipulation or SkillCategory.HexTroopBuff or SkillCategory.HexHeroDebuff;
        _attackFrame.SetActive(isAttack);
        _buffFrame.SetActive(!isAttack);
        _picture.Sprite = card.GetIcon();
        _namePlate.Sprite = Plate + card.GetRarityData().GetCardBackground().Split(':')[^1];
        _name.Value = card.GetName(_localization);
        _priceText.Value = card is PantheonAttributeSkillCardWithVariablePrice ? "x" : FormatPrice(card.GetPantheonPrice());

        (_triggerText.Value, _descriptionText.Value) = Describe(card, _skillCards, _splitter);
        _triggerContainer.SetActive(_triggerText.Value != "");
    }

    /// <summary>When the card acts, if it says so, and what it does.</summary>
    public static (string Trigger, string Text) Describe(
        ISkillCardDefinition card, ISkillCardService skillCards, IHexCardDescriptionSplitter splitter)
    {
        var text = skillCards.GetServiceItem(card, 0).GetDescription(ISkillCardServiceItem.DescriptionType.Main, null, 1);
        splitter.SplitHexDescription(text, out var trigger, out var description);
        return (WithoutStyle(trigger), description.Trim());
    }

    /// <summary>A card that gives energy shows how much.</summary>
    public static string FormatPrice(int price) => price < 0 ? $"+{-price}" : $"{price}";

    // The look is the template's.
    static string WithoutStyle(string text) => text[(text.IndexOf('>') + 1)..].Replace("</style>", "");
}
