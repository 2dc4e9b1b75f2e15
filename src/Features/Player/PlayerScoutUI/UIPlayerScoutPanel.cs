/*
 * Shows a player's page. OnShowStart draws the profile it was opened with, asks the scout service
 * for the rest if needed, and calls Fill for what is known so far. Each update for this player
 * then runs Fill again, so Fill has to cope with a record that is still partly empty.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;
using Brimvale.Common.Localization;
using Brimvale.Common.Players;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Engine.Interface;
using Brimvale.UI.Customization;
using Brimvale.UI.Panels;
using Brimvale.UI.Units;

namespace Brimvale.UI.PlayerScout;

/// <summary>A player's page: their profile at once, and their hero, gear and guild when the server has answered.</summary>
public sealed class UIPlayerScoutPanel : UIPanel<UIPlayerScoutPanelData>, IUIPlayerScoutPanel
{
    const int IdLettersShown = 8;

    Text _nameText, _idText, _chapterText, _levelText, _heroNameText, _heroLevelText;
    UIPlayerAvatarWithFrame _avatar;
    UIUnitDisplay _heroDisplay;
    SceneObject _heroLoading;
    UIScoutGuild _guild;

    IPlayerScoutService _scouts;
    IPopupTextMessageService _messages;
    ILocalizationService _texts;
    IHeroDefinition? _shownHero;

    IUserInfo User => _panelData.UserInfo;

    /// <summary>Not the one in which they were when they were last looked at.</summary>
    ITolvatGuild? Guild =>
        _scouts.GetPlayerScoutData(User.UserID)?.GetGuild() is { } known && known.GetID() == User.GetGuildID() ? known : null;

    void Construct(IPlayerScoutService scouts, IPopupTextMessageService messages, ILocalizationService texts) =>
        (_scouts, _messages, _texts) = (scouts, messages, texts);

    public override void OnShowStart()
    {
        _nameText.ShowPlayerName(User);
        // Only the text is shortened: "0123456789" shows as "01234567…", while BUTTON_CopyID
        // copies the full id.
        _idText.Value = User.UserID.Length > IdLettersShown ? $"{User.UserID[..IdLettersShown]}…" : User.UserID;
        _avatar.ShowPlayer(User);
        // A kept record will do if its last read was complete and its guild is the one the user is
        // in now, or the user has none. The local player is fetched each time regardless.
        var isKnown = _scouts.GetPlayerScoutData(User.UserID) is { IsComplete: true } && (Guild != null || User.GetGuildID() == "");
        if (User.IsLocalPlayer || !isKnown) _scouts.FetchPlayerInfos(User);
        // Must follow the fetch, which creates the record that Fill relies on. When the fetch is
        // skipped, the record has already been found above.
        Fill();
    }

    protected override void OnEnabled() => _scouts.OnPlayerUpdated += OnPlayerUpdated;

    protected override void OnDisabled() => _scouts.OnPlayerUpdated -= OnPlayerUpdated;

    static string OrUnknown(int? number) => number is { } known ? $"{known}" : "?";

    void OnPlayerUpdated(string playerID)
    {
        // The service reports updates for other players as well, such as late answers for one
        // viewed before.
        if (playerID == User.UserID) Fill();
    }

    void Fill()
    {
        var data = _scouts.GetPlayerScoutData(User.UserID)!;
        var hero = data.GetSelectedHeroDefinitionID();
        // Shows the chapter after the last completed one: 4 completed gives 5. Adding 1 to null
        // stays null and shows as "?".
        _chapterText.SetKey("scout.chapter", OrUnknown(data.GetMaxChapterLevel() + 1));
        _levelText.SetKey("scout.level", OrUnknown(data.GetPlayerBlueStarLevel()));
        _heroLevelText.SetKey("scout.level", OrUnknown(data.GetHeroLevel()));
        _heroNameText.Value = hero == null ? "?" : _texts.GetTranslation(hero.GetNameKey());
        // A hero that is already known stays in view during a new fetch, without the loading sign.
        _heroLoading.SetActive(hero == null && data.IsLoading);
        // Fill may run several times, for instance when the guild arrives after the saves.
        // Remembering the hero keeps the same model from being loaded again.
        if (hero != null && hero != _shownHero) _heroDisplay.DisplayUnitAsync(_shownHero = hero).LogFailure();
        foreach (var slot in GetComponentsInChildren<UIGearScoutItemSlot>()) slot.Refresh(data.GetEquippedGearItems());
        _guild.FillGuildData(Guild, User);
    }

    void BUTTON_CopyID()
    {
        World.Device.Clipboard = User.UserID;
        _messages.ShowMessage(_texts.GetTranslation("scout.copied"));
    }
}
