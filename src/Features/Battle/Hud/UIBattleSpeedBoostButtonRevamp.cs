/*
 * Mirrors the state of the speed boost service on one button and turns presses into calls to that
 * service. A press redraws nothing by itself: the look follows the service's event. While the
 * boost is locked, a press shows a message instead.
 */
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Localization;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Common.SpeedBoost;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.Hud;

/// <summary>Switches the speed boost on and off, or says when it can be had.</summary>
public sealed class UIBattleSpeedBoostButtonRevamp : Component
{
    UIButton _button;
    string _onIcon;
    string _offIcon;

    /// <summary>Takes the number of the first chapter that is played with the boost.</summary>
    StringWithTranslation _unlockAtChapterMessage;

    StringWithTranslation _unlockLaterMessage;

    IPopupTextMessageService _messages;
    ILocalizationService _localization;
    ISpeedBoostService _speedBoost;
    GameConfig _config;

    void Construct(IPopupTextMessageService messages, ILocalizationService localization, ISpeedBoostService speedBoost,
        GameConfig config) => (_messages, _localization, _speedBoost, _config) = (messages, localization, speedBoost, config);

    protected override void OnEnabled()
    {
        _speedBoost.OnIsSpeedBoostActiveChanged += ShowSpeedBoostActivated;
        // The event reports only changes, so the present state has to be read once here, including
        // what changed while the button was disabled.
        ShowSpeedBoostActivated();
    }

    protected override void OnDisabled() => _speedBoost.OnIsSpeedBoostActiveChanged -= ShowSpeedBoostActivated;

    void ShowSpeedBoostActivated()
    {
        var isOn = _speedBoost.IsActivated();
        _button.Style = isOn ? ButtonStyle.Primary : ButtonStyle.Secondary;
        _button.Icon = isOn ? _onIcon : _offIcon;
        _button.Dimmed = !_speedBoost.IsUnlocked();
    }

    void BUTTON_SpeedBoost()
    {
        if (_speedBoost.IsUnlocked()) _speedBoost.SetActivated(!_speedBoost.IsActivated());
        else ShowUnlockMessage();
    }

    /// <summary>
    /// If the boost comes after a first loss, no chapter can be named, so that message takes no
    /// number. Otherwise the configured chapter is raised by one: 4 is shown as 5.
    /// </summary>
    void ShowUnlockMessage() => _messages.ShowMessage(_config.EarlySpeedBoostConfig.ShouldShowSpeedBoostAfterFirstLoss
        ? _localization.GetTranslation(_unlockLaterMessage)
        : _localization.GetTranslation(_unlockAtChapterMessage, _speedBoost.GetSpeedBoostConfig().GetRevampUnlockChapter() + 1));
}
