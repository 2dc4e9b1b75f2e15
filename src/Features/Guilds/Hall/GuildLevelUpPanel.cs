/*
 * Shows the new guild level with its perk and makes the player wait two seconds before the button
 * can close the panel. OnShowStart fills the panel and starts the delay, OnShowEnd plays the
 * effect on the star, and OnHideEnd tells the opener through OnClose.
 */
using Brimvale.Common.Audio;
using Brimvale.Common.Guild;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Guilds;

/// <summary>Celebrates the guild's new level, and the perk that it brings.</summary>
public sealed class GuildLevelUpPanel : UIPanel<GuildLevelUpPanelData>, IGuildLevelUpPanel
{
    const float ClickDelay = 2;

    Text _levelText, _perkText;
    Transform _star;
    Image _perkIcon;
    SceneObject _perkRoot, _okButton;

    IGuildPerksService _perksService;
    ILocalizationService _localizationService;
    IAudioService _audio;
    double _delayClick;

    void Initialize(IGuildPerksService perksService, ILocalizationService localizationService, IAudioService audio) =>
        (_perksService, _localizationService, _audio) = (perksService, localizationService, audio);

    public override void OnShowStart()
    {
        // The tween that brings up the button and the check in BUTTON_Close both use real time and
        // the same ClickDelay, so they end together.
        _delayClick = Clock.RealTime + ClickDelay;
        _okButton.SetActive(false);
        World.Tweens.Call(ClickDelay, () => _okButton.JShowScalePop()).InRealTime().BoundTo(this);
        _levelText.Value = $"{_panelData.NewLevel}";
        RefreshPerk();
        _star.Object.JLandInScale(0.45f);
        _audio.PlaySfx("level-up");
    }

    protected override void OnShowEnd() => World.Effects.Play("level-reached", _star);

    protected override void OnHideEnd() => _panelData.OnClose?.Invoke();

    void RefreshPerk()
    {
        var perk = _perksService.GetPerkForLevel(_panelData.NewLevel);
        // Level 0 marks a level without a perk, so the perk section is hidden and its old contents
        // are left alone.
        _perkRoot.SetActive(perk.Level > 0);
        if (perk.Level == 0) return;
        _perkText.Value = _perksService.Describe(perk, _localizationService);
        _perkIcon.Sprite = perk.PerkType.GetCategory() == GuildPerkCategory.Main ? GuildPictures.Of(perk.PerkType) : "check";
    }

    void BUTTON_Close()
    {
        if (Clock.RealTime >= _delayClick) Close();
    }
}
