/*
 * Runs the slides from the start at each showing, and closes when they are finished. Each slide
 * carries its own title, which the screen copies into the shared heading. Hiding the screen in any
 * way marks the onboarding as seen, not only reaching the last slide.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.Localization;
using Brimvale.Common.Players;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Guilds;

/// <summary>What guilds are, in a few pictures.</summary>
public sealed class UIGuildOnboardingScreen : UIPanel, IUIGuildOnboardingScreen
{
    UISlides _slides;
    Text _title;

    /// <summary>Asks those who have not chosen a name to do so.</summary>
    SceneObject _setNamePopup;

    IGuildService _guildService;
    IPlayerInfoService _playerInfoService;

    void Initialize(IGuildService guildService, IPlayerInfoService playerInfoService) =>
        (_guildService, _playerInfoService) = (guildService, playerInfoService);

    public override void OnPanelCreated()
    {
        // Attached before OnShowStart calls Begin, so a slide shown by Begin already gets its
        // title.
        _slides.OnSlideShown += _ => ShowTitle();
        _slides.OnFinished += Close;
    }

    public override void OnShowStart()
    {
        _slides.Begin();
        _setNamePopup.SetActive(!_playerInfoService.PlayerCustomNameIsSet());
    }

    protected override void OnHideStart()
    {
        if (!_guildService.GetOnboardingSeen()) _guildService.SetOnboardingSeen(true);
    }

    void ShowTitle()
    {
        // Takes the first slide found among the children, so there must be one: First throws on an
        // empty sequence.
        _title.Key = GetComponentsInChildren<UIGuildOnboardingSlide>().First().Title.Key;
        _title.Transform.JShowScalePop();
    }

    void BUTTON_SetName()
    {
        _setNamePopup.SetActive(false);
        _panelService.Open<IPlayerProfilePanel>();
    }
}

public sealed class UIGuildOnboardingSlide : Component
{
    StringWithTranslation _translation = "";

    public StringWithTranslation Title => _translation;
}
