/*
 * Lists the heroes for the raid and keeps track of the chosen one. Refresh copies the champion,
 * his last use and the tired heroes from the raid, rebuilds the list and settles the choice. A
 * press on an entry comes back through EquipHero, which either chooses the hero or says why he
 * can't go. Both ways end in SetEquippedHero, which passes the choice to the transition service,
 * where the fight button's check reads it, and updates the marks and the displayed unit.
 */
using System.Collections;
using Brimvale.Common.BubblePopups;
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;
using Brimvale.Common.Localization;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Common.SkillCards;
using Brimvale.Common.Time;
using Brimvale.Engine.Interface;
using Brimvale.UI.Units;

namespace Brimvale.UI.Guilds;

/// <summary>The heroes who could go to the boss. Each goes once in a raid; the champion rests until the server's midnight.</summary>
public sealed class UISelectGuildBossHeroWidget : RaidView
{
    Box _heroesContainer;
    Template _heroSelectionItemPrefab, _boosterHeroItemPrefab;
    ScrollView _scrollRect;
    StringWithTranslation _lockedHeroInfo = "raid.heroes.used";
    StringWithTranslation _boostedLockedHeroInfo = "raid.heroes.resting";
    StringWithTranslation _infoTextTemplate = "raid.heroes.info";
    Box _infoTextButton;

    /// <summary>Where the chosen hero stands.</summary>
    UIUnitDisplay? _chosenHero;

    IHeroesService _heroes;
    IPopupTextMessageService _messages;
    ILocalizationService _texts;
    IDateTimeService _time;
    IBubblePopupsService _bubbles;
    IInstantiator _instantiator;
    IGuildBossRaidTransitionService _transition;
    ISkillCardsPreloadService _cards;

    /// <summary>
    /// Holds the ordinary entries only. The champion's entry is kept in _boostedHeroItem, so a
    /// change of selection has to reach both.
    /// </summary>
    readonly List<UIGuildBossRaidHeroSelectionItem> _uiItems = [];
    UIGuildBossRaidBoostedHeroSelectionItem? _boostedHeroItem;
    string? _boostedHeroID;
    /// <summary>
    /// As of the last Refresh. The champion's rest can end in the meantime, which EquipHero allows
    /// for.
    /// </summary>
    List<string> _lockedHeroIDs = [];
    DateTime _boostedHeroLastUseTime;
    string _chosenID = "";

    /// <summary>
    /// Midnight after the last use, whatever the hour: a fight at 14:30 and one at 23:50 both end
    /// their rest at the next 00:00.
    /// </summary>
    DateTime EndOfRest => _boostedHeroLastUseTime.Date.AddDays(1);

    void Construct(IHeroesService heroes, IPopupTextMessageService messages, ILocalizationService texts, IDateTimeService time,
        IBubblePopupsService bubbles, IInstantiator instantiator, IGuildBossRaidTransitionService transition,
        ISkillCardsPreloadService cards)
    {
        (_heroes, _messages, _texts, _time) = (heroes, messages, texts, time);
        (_bubbles, _instantiator, _transition, _cards) = (bubbles, instantiator, transition, cards);
    }

    public override void Refresh()
    {
        // These three fields come first, since the filter, the sorting and the entries below all
        // read them.
        _boostedHeroID = Raid.BoostedHeroID;
        _boostedHeroLastUseTime = RaidService.GetBoostedHeroLastUseTime();
        _lockedHeroIDs = RaidService.GetTiredHeroIds();

        // The champion is listed even if the player hasn't unlocked him, though he can't be picked
        // automatically then.
        var heroes = _heroes.GetHeroServiceItems().Where(hero => hero.IsUnlocked() || IsBoosted(hero)).ToList();
        // False sorts before true and levels are negated. A free hero of level 3 thus stands
        // before a tired champion of level 50, who still stands before the other tired heroes.
        heroes.Sort(SortHeroes);
        FillList(heroes);

        // News of the raid must not undo the player's choice.
        var free = heroes.Where(hero => hero.IsUnlocked() && !IsLocked(hero)).Select(hero => hero.GetDefinitionId()).ToList();
        // Falls back to the first free hero in list order, so to the champion if he is free and
        // unlocked. If nobody is free, the empty ID clears the choice.
        SetEquippedHero(free.Contains(_chosenID) ? _chosenID : free.FirstOrDefault(""));
    }

    public void ScrollToStart() => _scrollRect.ScrollTo(0);

    public void EquipHero(string heroDefinitionId)
    {
        // A hero in the tired list may be spent for the raid or only resting. Raid.LockedHeroIds
        // tells the two apart, and must be asked first, as waiting for midnight doesn't help a
        // spent hero.
        if (!_lockedHeroIDs.Contains(heroDefinitionId))
        {
            SetEquippedHero(heroDefinitionId);
        }
        else if (Raid.LockedHeroIds.Contains(heroDefinitionId))
        {
            _messages.ShowMessage(_texts.GetTranslation(_lockedHeroInfo));
        }
        else if (_time.ServerNow >= EndOfRest)
        {
            // The rest has ended since the list was built. Refresh reads the raid anew but keeps
            // the earlier choice, so the pressed hero has to be equipped after it.
            Refresh();
            SetEquippedHero(heroDefinitionId);
        }
        else
        {
            // Seconds are cut off: at 14:55 the text reads 9h 5m, and in the last minute 0h 0m.
            var rest = (EndOfRest - _time.ServerNow).ToString(@"h\h\ m\m");
            _messages.ShowMessage(string.Format(_texts.GetTranslation(_boostedLockedHeroInfo), rest));
        }
    }

    protected override void OnEnabled()
    {
        // Forgotten before the base class is enabled, so that the next Refresh starts from the
        // first free hero and not from the choice of an earlier visit.
        _chosenID = "";
        base.OnEnabled();
        ScrollToStart();
        _heroes.OnHeroUnlocked += OnHeroUnlocked;
        // Not awaited: the list can be used with what is known so far, and is corrected if the
        // raid has news.
        LookForChampion().LogFailure();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _heroes.OnHeroUnlocked -= OnHeroUnlocked;
    }

    /// <summary>Another device may have sent him today.</summary>
    async Task LookForChampion()
    {
        await RaidService.CatchUp();
        // The widget may have been disabled during the wait. The list is rebuilt only if the
        // champion's last use differs from the one it was built with.
        if (IsActiveAndEnabled && RaidService.GetBoostedHeroLastUseTime() != _boostedHeroLastUseTime) Refresh();
    }

    void OnHeroUnlocked(IHeroServiceItem hero) => StartRoutine(RefreshNextFrame());

    IEnumerator RefreshNextFrame()
    {
        // Puts the rebuilding off until the frame after the event.
        yield return null;
        Refresh();
        ScrollToStart();
    }

    bool IsBoosted(IHeroServiceItem hero) => hero.GetDefinitionId() == _boostedHeroID;
    bool IsLocked(IHeroServiceItem hero) => _lockedHeroIDs.Contains(hero.GetDefinitionId());

    /// <summary>Those who can go first, the champion before the others, then by level.</summary>
    int SortHeroes(IHeroServiceItem left, IHeroServiceItem right) =>
        (IsLocked(left), !IsBoosted(left), -left.GetLevel()).CompareTo((IsLocked(right), !IsBoosted(right), -right.GetLevel()));

    void FillList(List<IHeroServiceItem> heroes)
    {
        foreach (var entry in _heroesContainer.Object.Children)
        {
            // Hidden first, so that an old entry can't show beside the new ones should its
            // destruction take effect later.
            entry.SetActive(false);
            entry.Destroy();
        }

        _uiItems.Clear();
        // Cleared because the new list may have no champion, and SetEquippedHero would otherwise
        // reach for the destroyed entry.
        _boostedHeroItem = null;
        foreach (var hero in heroes)
        {
            var (id, picture) = (hero.GetDefinitionId(), hero.GetDefinition().GetPreviewIcon());
            if (IsBoosted(hero))
            {
                _boostedHeroItem = _instantiator.Instantiate<UIGuildBossRaidBoostedHeroSelectionItem>(
                    _boosterHeroItemPrefab, _heroesContainer.Object);
                // Unlike the other entries this one is told whether the hero is unlocked, since
                // only the champion can be listed without that.
                _boostedHeroItem.Initialize(id, picture, hero.GetLevel(), hero.IsUnlocked(), IsLocked(hero), EquipHero);
            }
            else
            {
                var item = _instantiator.Instantiate<UIGuildBossRaidHeroSelectionItem>(_heroSelectionItemPrefab, _heroesContainer.Object);
                item.Initialize(id, picture, hero.GetLevel(), IsLocked(hero), EquipHero);
                _uiItems.Add(item);
            }
        }
    }

    /// <summary>
    /// Takes the ID as given, without checking whether the hero is free; callers see to that. An
    /// empty ID means that nobody is chosen.
    /// </summary>
    void SetEquippedHero(string id)
    {
        _chosenID = id;
        _transition.SetSelectedHeroID(id);
        // Loads in the background, so the marks below change without waiting for the cards.
        PreloadSelectedHeroCardsSafeAsync(id).LogFailure();
        _uiItems.ForEach(item => item.SetSelected(item.GetHeroDefinitionId() == id));
        _boostedHeroItem?.SetSelected(_boostedHeroID == id);
        ShowChosenHero(_heroes.GetHeroDefinition(id));
    }

    void ShowChosenHero(IHeroDefinition? hero)
    {
        // A unit that already has the right drawing isn't loaded again, so a Refresh that keeps
        // the choice leaves the display alone.
        if (hero == null) _chosenHero?.ReleaseUnit();
        else if (_chosenHero?.Drawing != hero.GetDisplayUnitDrawing()) _chosenHero?.DisplayUnitAsync(hero).LogFailure();
    }

    async Task PreloadSelectedHeroCardsSafeAsync(string id)
    {
        if (id == "") return;
        try
        {
            // A failure here ends as a warning in the log; the hero stays chosen.
            await _cards.PreloadHeroCardsAsync(id);
        }
        catch (Exception failure)
        {
            Log.Warning($"[UISelectGuildBossHeroWidget] Failed to preload cards for selected hero {id}: {failure.Message}");
        }
    }

    void BUTTON_Infos() => _bubbles.ShowTextBubble(_texts.GetTranslation(_infoTextTemplate), _infoTextButton.ScreenRect.Center);
}
