/*
 * Fills a popup with a hero's picture, texts, colours and battle rows each time it is shown.
 * OnPanelCreated notes the popup's full height once; OnShowStart then fills the content, fits the
 * height and scrolls the story to the top. The height depends on which rows the content step left
 * active, so those two steps can't be swapped.
 */
using Brimvale.Common.Heroes;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.HeroesPanel;

/// <summary>Who a hero is, and how he fights.</summary>
public sealed class UIHeroBackstoryPanel : UIPanel<UIHeroBackstoryPanelData>
{
    Image _heroImage;
    Shape _heroFrame, _heroBackground;
    Text _heroNameText, _miniDescriptionText, _quoteText, _heroQuoteNameText, _backstoryText;
    ScrollView _backstoryScrollRect;
    UIHeroBackstoryRow _attackRow, _skillRow, _ultimateRow;
    Box _popupBackgroundRect;
    SceneObject _skillsVerticalLayoutRowsRoot;
    int _shorterPopupSkillRowCountThreshold = 3;
    float _shorterPopupHeightReduction = 300;

    ILocalizationService _texts;
    float _defaultHeight;

    void Construct(ILocalizationService texts) => _texts = texts;

    /// <summary>
    /// Taken before any showing changes the size, because later heights are worked out from this
    /// one.
    /// </summary>
    public override void OnPanelCreated() => _defaultHeight = _popupBackgroundRect.Size.Y;

    public override void OnShowStart()
    {
        RefreshContent(_panelData.HeroDefinition);
        ApplyPopupHeightForActiveSkillRows();
        SnapBackstoryScrollToTop();
    }

    void RefreshContent(IHeroDefinition hero)
    {
        _heroImage.Sprite = hero.GetChibiPreviewImage();
        _heroNameText.Key = hero.GetNameKey();
        _heroQuoteNameText.Value = $"- {_texts.GetTranslation(hero.GetNameKey())}";
        _quoteText.Value = _texts.GetTranslation(hero.GetHeroQuote());
        _miniDescriptionText.Value = _texts.GetTranslation(hero.GetHeroMiniDescription());
        _backstoryText.Value = _texts.GetTranslation(hero.GetHeroBackstory());

        var colors = hero.GetHeroColorSchemeDefinition();
        (_heroFrame.Color, _heroBackground.Color) = (colors.GetHeroFrameColor(), colors.GetHeroBGColor());
        _attackRow.Show(hero.GetHeroAttackIcon(), _texts.GetTranslation(hero.GetHeroAttackDescription()), colors.GetStatBackgroundColor2());

        // Only the first skill and the first ultimate are shown. A hero without one gets null
        // here, and that row is hidden instead of filled.
        var (skill, ultimate) = (hero.GetSkills().FirstOrDefault(), hero.GetUltimateSkills().FirstOrDefault()?.GetSkill());
        _skillRow.Object.SetActive(skill != null);
        _ultimateRow.Object.SetActive(ultimate != null);
        if (skill != null) Show(_skillRow, skill.GetIcon(), skill.GetName(_texts), skill.GetDescription(_texts));
        if (ultimate != null) Show(_ultimateRow, ultimate.GetIcon(), ultimate.GetName(_texts), ultimate.GetBaseDescription(_texts, 0));

        void Show(UIHeroBackstoryRow row, string icon, string name, string text) =>
            row.Show(icon, $"<color=#FFC533>{name}</color>  {text}", colors.GetStatBackgroundColor2());
    }

    void ApplyPopupHeightForActiveSkillRows()
    {
        // With the threshold at 3, three active rows keep the full height, while two make the
        // popup 300 shorter. Inactive children aren't counted.
        var isShort = _skillsVerticalLayoutRowsRoot.Children.Count(row => row.ActiveSelf) < _shorterPopupSkillRowCountThreshold;
        // Subtracts from the noted height and not from the current one, or the popup would shrink
        // again at each showing of a hero with few rows.
        _popupBackgroundRect.Size = _popupBackgroundRect.Size with { Y = _defaultHeight - (isShort ? _shorterPopupHeightReduction : 0) };
    }

    void SnapBackstoryScrollToTop() => _backstoryScrollRect.Offset = 0;
}
