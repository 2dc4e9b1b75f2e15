using Brimvale.Common.Heroes;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.HeroesPanel;

/// <summary>Who a hero is, and how he fights.</summary>
public sealed class UIHeroBackstoryPanel : UIPanel<UIHeroBackstoryPanelData>
{
    Image _heroImage, _attackIcon;
    Shape _heroFrame, _heroBackground, _baseAttackBGImage;
    Text _heroNameText, _miniDescriptionText, _quoteText, _heroQuoteNameText, _attackText, _backstoryText;

    ILocalizationService _texts;

    void Construct(ILocalizationService texts) => _texts = texts;

    public override void OnShowStart()
    {
        var hero = _panelData.HeroDefinition;
        (_heroImage.Sprite, _attackIcon.Sprite) = (hero.GetChibiPreviewImage(), hero.GetHeroAttackIcon());
        _heroNameText.Value = hero.GetName();
        _heroQuoteNameText.Value = $"- {hero.GetName()}";
        _quoteText.Value = _texts.GetTranslation(hero.GetHeroQuote());
        _miniDescriptionText.Value = _texts.GetTranslation(hero.GetHeroMiniDescription());
        _attackText.Value = _texts.GetTranslation(hero.GetHeroAttackDescription());
        _backstoryText.Value = _texts.GetTranslation(hero.GetHeroBackstory());

        var colors = hero.GetHeroColorSchemeDefinition();
        (_heroFrame.Color, _heroBackground.Color) = (colors.GetHeroFrameColor(), colors.GetHeroBGColor());
        _baseAttackBGImage.Color = colors.GetStatBackgroundColor2();
    }
}
