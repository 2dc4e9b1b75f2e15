/*
 * Decides which cards with an unlock rule become available, by comparing the rules with campaign
 * progress and player level. Once the saves are loaded, RegisterRules wraps the rules in items,
 * unlocks what is already due, drops the unlocked items and only then subscribes to chapter and
 * level changes. Later events and TryUnlockForParameters go through Unlock, which leaves storing
 * and the OnCardUnlocked event to the items.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Data;
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Heroes;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.CardsUnlock;

public sealed class CardsUnlockService(CardsUnlockRepository repository, CardUnlockServiceConfig config, GameConfig gameConfig,
    IDataHandler saves, Lazy<IMainChapterService> chapters, Lazy<IPlayerLevelService> playerLevel, Lazy<IHeroDecksService> decks,
    Lazy<IHeroesService> heroes) : ICardsUnlockService, IInitializable, IDisposable
{
    readonly List<CardsUnlockServiceItem> _items = [];
    bool _isListening;

    public event Action<ICardsUnlockServiceItem>? OnCardUnlocked;

    int TopChapter => chapters.Value.GetTopCompletedChapter();

    // The rules read the campaign's and the level's saves too, so they wait for all of them.
    public void Initialize() => saves.WhenAllDataLoaded(RegisterRules);

    public void Dispose()
    {
        // Without registered rules there is nothing to unsubscribe, and returning here avoids
        // creating the lazy services just for teardown.
        if (!_isListening) return;

        chapters.Value.OnTopCompletedChapterChanged -= OnChapterChanged;
        playerLevel.Value.OnPlayerLevelChanged -= UnlockEarnedCards;
    }

    /// <summary>
    /// A card without an item counts as unlocked: it has no rule, or its item was dropped at start
    /// because it was unlocked already.
    /// </summary>
    public bool IsUnlocked(string definitionId) => _items.Find(item => item.GetDefinitionId() == definitionId)?.GetUnlocked() ?? true;

    public ICardsUnlockServiceItem? UnlockableCardForParameters(CardUnlockType unlockType, int parameter) =>
        _items.Find(item => item.FitParameters(unlockType, parameter));

    public void TryUnlockForParameters(CardUnlockType unlockType, int parameter) =>
        Unlock(item => item.FitParameters(unlockType, parameter));

    void RegisterRules()
    {
        if (_isListening) return;

        var rules = config.GetCardUnlocks(gameConfig.NewDecksConfig.IsEnabled);
        _items.AddRange(rules.Select(rule =>
            new CardsUnlockServiceItem(rule, repository, item => OnCardUnlocked?.Invoke(item), IsForOwnedHero)));
        // Catches up on progress made before this start. It has to precede RemoveAll, or items
        // whose cards are due right now would stay in the list.
        Unlock(item => IsEarned(item.Rule) || IsOverdue(item.Rule));
        _items.RemoveAll(item => item.GetUnlocked());

        _isListening = true;
        chapters.Value.OnTopCompletedChapterChanged += OnChapterChanged;
        playerLevel.Value.OnPlayerLevelChanged += UnlockEarnedCards;
    }

    bool IsForOwnedHero(ISkillCardDefinition card) =>
        decks.Value.GetHeroesUsingSkill(card).Exists(hero => heroes.Value.IsHeroUnlocked(hero.GetDefinitionId()));

    void OnChapterChanged()
    {
        UnlockEarnedCards();
        if (chapters.Value.GetLoseStreak(daily: false) >= 1)
            Unlock(item => item.Rule.UnlockType == CardUnlockType.MainChapterIfAttemptOverOne && item.Rule.Parameter <= TopChapter);
    }

    void UnlockEarnedCards() => Unlock(item => IsEarned(item.Rule));

    // A consolation card that no loss brought is there at the first start after a later chapter was won.
    bool IsOverdue(CardUnlockConfig rule) =>
        rule.UnlockType is CardUnlockType.MainChapterOnLose or CardUnlockType.MainChapterIfAttemptOverOne && TopChapter > rule.Parameter;

    /// <summary>
    /// A level must exceed Parameter, while a chapter only has to reach it: Parameter 5 needs
    /// player level 6 but is met by top chapter 5. Rules that depend on a loss are not earned here.
    /// </summary>
    bool IsEarned(CardUnlockConfig rule) => rule.UnlockType switch
    {
        CardUnlockType.PlayerLevel => playerLevel.Value.GetPlayerLevel() > rule.Parameter,
        CardUnlockType.MainChapter => TopChapter >= rule.Parameter,
        _ => false,
    };

    /// <summary>
    /// FindAll copies the matches, so handlers of OnCardUnlocked run while a separate list is
    /// walked.
    /// </summary>
    void Unlock(Predicate<CardsUnlockServiceItem> which) => _items.FindAll(which).ForEach(item => item.Unlock());
}
