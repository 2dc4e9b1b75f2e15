/*
 * Keeps a list of cosmetics that are still locked and tests their conditions against chapters,
 * heroes, gear and live events. Initialize subscribes to the services; each progress handler names
 * the conditions that its event can affect, and Check filters by them and by IsMet before
 * UnlockWhere hands the earned items to the unlock target. An item leaves the list only when the
 * customization service announces it as unlocked. CheckForUnlocks tests the whole list at once,
 * and Tick repeats a race check while the player's rank is missing.
 */
using Brimvale.Common.BattleRush;
using Brimvale.Common.Campaign;
using Brimvale.Common.Customization;
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Players;
using static Brimvale.Common.Customization.CustomizationUnlockCondition;

namespace Brimvale.Features.Customization;

/// <summary>Turns the player's progress into cosmetics: each condition as soon as it is met, and all of them on coming home.</summary>
public sealed class CustomizationUnlocker(
    ICustomizationService customization, ICustomizationUnlockTarget unlockTarget, IPlayerInfoService playerInfo,
    IMainChapterService chapters, IHeroesService heroes, IGearService gear, ITolvatRaceService? tolvatRace = null,
    IChapterRaceService? chapterRace = null, IBattleRushService? battleRush = null)
    : ICustomizationUnlocker, IInitializable, ITickable, IDisposable
{
    /// <summary>
    /// Filled once at construction and only shortened afterwards, so an item that the service gains
    /// later is not tested here.
    /// </summary>
    readonly List<ICustomizationItem> lockedCustomizationItems = [.. customization.AllItems.Where(item => !item.IsUnlocked)];

    // A race that has ended may learn its participants, and so the player's rank, some frames later.
    bool _awaitsTolvatRaceRank;
    bool _awaitsChapterRaceRank;

    public void Initialize()
    {
        customization.OnItemUnlocked += OnCustomizationItemUnlocked;
        chapters.OnTopCompletedChapterChanged += OnTopCompletedChapterChanged;
        heroes.OnHeroUnlocked += OnHeroUnlocked;
        heroes.OnHeroLeveledUp += OnHeroLeveledUp;
        heroes.OnHeroBonusPerkChanged += OnHeroPerkChanged;
        gear.OnItemAdded += OnGearItemAdded;
        // The events are optional services. Without one there is nothing to subscribe to, and
        // IsMet finds its condition unmet.
        tolvatRace?.OnEventStateChanged += OnTolvatRaceEventStateChanged;
        chapterRace?.OnEventStateChanged += OnChapterRaceEventStateChanged;
        battleRush?.OnEventDataUpdated += TryUnlockForBattleRushCompletion;
        battleRush?.OnStageCompleted += TryUnlockForBattleRushCompletion;
    }

    /// <summary>
    /// Must mirror Initialize: a handler left subscribed would keep this object alive through the
    /// service and go on unlocking.
    /// </summary>
    public void Dispose()
    {
        customization.OnItemUnlocked -= OnCustomizationItemUnlocked;
        chapters.OnTopCompletedChapterChanged -= OnTopCompletedChapterChanged;
        heroes.OnHeroUnlocked -= OnHeroUnlocked;
        heroes.OnHeroLeveledUp -= OnHeroLeveledUp;
        heroes.OnHeroBonusPerkChanged -= OnHeroPerkChanged;
        gear.OnItemAdded -= OnGearItemAdded;
        tolvatRace?.OnEventStateChanged -= OnTolvatRaceEventStateChanged;
        chapterRace?.OnEventStateChanged -= OnChapterRaceEventStateChanged;
        battleRush?.OnEventDataUpdated -= TryUnlockForBattleRushCompletion;
        battleRush?.OnStageCompleted -= TryUnlockForBattleRushCompletion;
    }

    /// <summary>
    /// The event handlers serve as polls here. Each clears its own flag once MyPlayer is known or
    /// the race is no longer in its ended state.
    /// </summary>
    public void Tick()
    {
        if (_awaitsTolvatRaceRank) OnTolvatRaceEventStateChanged();
        if (_awaitsChapterRaceRank) OnChapterRaceEventStateChanged();
    }

    /// <summary>
    /// The only check that reaches items with UnlockedInitially and avatars owned as profile icons,
    /// since no event handler asks for either.
    /// </summary>
    public void CheckForUnlocks() => UnlockWhere(definition => IsMet(definition) || IsOwnedAsProfileIcon(definition));

    /// <summary>
    /// A missing or locked race has not ended, so a rank counts only while the race is in
    /// FinishedUnclaimed.
    /// </summary>
    static bool HasEnded(ILiveEvent? race) => race is { IsUnlocked: true, EventState: LiveEventState.FinishedUnclaimed };

    /// <summary>
    /// A missing race player gives a null rank, and comparing null is false: with a maximum rank of
    /// 3, rank 2 passes, while rank 4 and null do not. A condition without a case here is never
    /// met.
    /// </summary>
    bool IsMet(ICustomizationDefinition item) => item.UnlockCondition switch
    {
        UnlockedInitially => true,
        ChapterCompletion => chapters.GetTopCompletedChapter() >= item.UnlockCompletedChapter,
        HeroUnlock => heroes.CountUnlocked(hero => hero.GetDefinitionId() == item.UnlockHeroDefinition!.GetDefinitionId()) > 0,
        HeroesUnlockedCount => heroes.CountUnlocked(_ => true) >= item.UnlockHeroesUnlockedCount,
        HeroesWithMaxLevelCount => heroes.CountUnlocked(hero => hero.IsMaxLevel()) >= item.UnlockHeroesWithMaxLevelCount,
        HeroesWithAllPerksCount => heroes.CountUnlocked(hero => hero.HasAllPerks()) >= item.UnlockHeroesWithAllPerksCount,
        TolvatRaceRank => HasEnded(tolvatRace) && tolvatRace!.MyPlayer?.Rank <= item.UnlockTolvatRaceMaxRank,
        ChapterRaceRank => HasEnded(chapterRace) && chapterRace!.MyPlayer?.Rank <= item.UnlockChapterRaceMaxRank,
        SGradeGearSet => gear.HasSGradeSet(),
        SGradeGearAll => gear.HasAllSGradeGear(),
        GearSetRarity => gear.HasSetOfRarity(item.UnlockGearSetRarity!),
        BattleRushCompletion => battleRush?.IsCompleted() == true,
        _ => false,
    };

    /// <summary>
    /// Icons may still be owned under the avatar's old id, so both ids count. An empty old id means
    /// that there is none to look up.
    /// </summary>
    bool IsOwnedAsProfileIcon(ICustomizationDefinition item) => item is IPlayerAvatarDefinition avatar
        && (playerInfo.IsAvatarIconUnlocked(avatar.GetDefinitionId())
            || (avatar.OldDefinitionId != "" && playerInfo.IsAvatarIconUnlocked(avatar.OldDefinitionId)));

    void Check(params CustomizationUnlockCondition[] conditions) =>
        UnlockWhere(definition => conditions.Contains(definition.UnlockCondition) && IsMet(definition));

    /// <summary>
    /// FindAll copies the matches before the first unlock, because an unlock announced at once
    /// removes its item from the locked list, which must not change while it is being walked. The
    /// IsUnlocked test skips items whose announcement has not come yet.
    /// </summary>
    void UnlockWhere(Func<ICustomizationDefinition, bool> isEarned) =>
        lockedCustomizationItems.FindAll(item => !item.IsUnlocked && isEarned(item.BaseDefinition)).ForEach(unlockTarget.UnlockItem);

    // After a merge of saves every item is announced, also those that are still locked.
    void OnCustomizationItemUnlocked(ICustomizationItem item)
    {
        if (item.IsUnlocked) lockedCustomizationItems.Remove(item);
    }

    void OnTopCompletedChapterChanged() => Check(ChapterCompletion);
    void OnHeroUnlocked(IHeroServiceItem hero) => Check(HeroUnlock, HeroesUnlockedCount);
    /// <summary>
    /// A new level can also free the last locked perk, so the perk count is checked along with the
    /// maximum levels.
    /// </summary>
    void OnHeroLeveledUp(IHeroServiceItem hero) => Check(HeroesWithMaxLevelCount, HeroesWithAllPerksCount);
    void OnHeroPerkChanged() => Check(HeroesWithAllPerksCount);
    void OnGearItemAdded(IGearServiceItem gearItem) => Check(GearSetRarity, SGradeGearSet, SGradeGearAll);
    void TryUnlockForBattleRushCompletion() => Check(BattleRushCompletion);

    void OnTolvatRaceEventStateChanged()
    {
        // Waits only while the race has ended without a known player. In any other state the flag
        // falls and Check decides, which unlocks nothing if the race is not over.
        _awaitsTolvatRaceRank = HasEnded(tolvatRace) && tolvatRace!.MyPlayer == null;
        if (!_awaitsTolvatRaceRank) Check(TolvatRaceRank);
    }

    void OnChapterRaceEventStateChanged()
    {
        // Has its own flag, so that one race can be settled while the other still waits.
        _awaitsChapterRaceRank = HasEnded(chapterRace) && chapterRace!.MyPlayer == null;
        if (!_awaitsChapterRaceRank) Check(ChapterRaceRank);
    }
}
