/*
 * Shows the name, level and emblem of the player's guild, and redraws them whenever the guild's
 * experience changes while the popup is open. The close button is hidden at the start, and
 * OnUpdate brings it in when the time set in OnShowStart has passed.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Guilds;

/// <summary>Greets a player whom a guild has taken in.</summary>
public sealed class UIGuildJoinedConfirmedPopup : UIPanel, IUIGuildJoinedConfirmedPopup
{
    /// <summary>Seconds in which a click that was meant for the screen below closes nothing.</summary>
    const float SecondsOpen = 1;

    StringWithTranslation _guildJoinedTranslation = "guild.joined.text";
    StringWithTranslation _levelTemplate = "guild.level";
    Text _levelText, _guildJoinedText;
    UIGuildAvatar _guildAvatar;
    SceneObject _closeButton;

    IGuildService _guildService;
    IGuildProgressionService _progressionService;
    double _closeTimer;

    void Initialize(IGuildService guildService, IGuildProgressionService progressionService) =>
        (_guildService, _progressionService) = (guildService, progressionService);

    public override void OnShowStart()
    {
        _progressionService.OnGuildXpChanged += OnGuildXpChanged;
        Refresh();
        _closeTimer = Clock.RealTime + SecondsOpen;
        _closeButton.SetActive(false);
    }

    protected override void OnHideStart() => _progressionService.OnGuildXpChanged -= OnGuildXpChanged;

    protected override void OnUpdate()
    {
        // Shown at 50.0, the button comes with the first update at or after 51.0. The ActiveSelf
        // test keeps the pop from starting again once the button is active.
        if (!_closeButton.ActiveSelf && Clock.RealTime >= _closeTimer) _closeButton.JShowScalePop();
    }

    void OnGuildXpChanged(long xp) => Refresh();

    void Refresh()
    {
        // Without a guild the texts and emblem stay as they were.
        if (_guildService.GetPlayerGuildHandler() is not { } guild) return;
        _levelText.SetKey(_levelTemplate.Key, NumberFormatter.Format(_progressionService.GetOwnLevel(), 1000));
        // Players write guild names themselves, so the name is escaped before it goes into the
        // translated text.
        _guildJoinedText.SetKey(_guildJoinedTranslation.Key, Text.Escape(guild.GetGuildDetails().GetGuildInfo().GetName()));
        _guildAvatar.Refresh(guild.GetGuildAvatarIconDefinition());
    }

    void BUTTON_Close() => Close();
}
