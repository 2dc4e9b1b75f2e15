/*
 * Runs the opening of a battle as one routine: the panel opens and is covered, the hero is
 * spawned, his pets, gear and cards are set up in that order, the start or resume event goes out,
 * and then he runs to his place and the state exits. IsChapterLevelInProgress must be set before
 * the state is entered, since it picks the resumed path for music, pets, cards and event.
 * Subclasses can replace single steps by overriding the virtual methods, while Play keeps their
 * order.
 */
using System.Collections;
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.Heroes;
using Brimvale.Common.PanelService;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Definitions;
using Brimvale.Features.Battle.Cards;
using Brimvale.Features.Battle.GearPassives;
using Brimvale.Features.Battle.Hud;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Flow;

/// <summary>Opens the display, sets the hero up with his pets and cards, announces the battle and lets them run in.</summary>
public class BattleStartState : RoutineState
{
    const float RunInSeconds = 0.8f;

    IPanelService _panels;
    IHeroesService _heroes;
    IHeroDecksService _decks;
    ISkillCardService _cardItems;
    SkillCardBehaviourHandler _cards;
    Lazy<PlayerSkills> _playerSkills;
    UnitSpawnerBehaviour _spawner;
    InGameEventsContainer _events;
    DefinitionLibrary _library;
    PetSpawner _pets;

    public bool IsChapterLevelInProgress { get; set; }

    /// <summary>Lays over the battle's display what is to hide it at first.</summary>
    public Action? CoverDisplay { get; set; }

    protected SGearEffectsService GearEffects { get; private set; }

    void Construct(SGearEffectsService gearEffects, PetSpawner pets) => (GearEffects, _pets) = (gearEffects, pets);

    // A mode that deals its cards otherwise needs no player skills.
    void Construct(IPanelService panels, IHeroesService heroes, IHeroDecksService decks, ISkillCardService cardItems,
        SkillCardBehaviourHandler cards, Lazy<PlayerSkills> playerSkills, UnitSpawnerBehaviour spawner, InGameEventsContainer events,
        DefinitionLibrary library)
    {
        (_panels, _heroes, _decks, _cardItems, _library) = (panels, heroes, decks, cardItems, library);
        (_cards, _playerSkills, _spawner, _events) = (cards, playerSkills, spawner, events);
    }

    protected override IEnumerator Play()
    {
        OpenBattlePanel();
        // Follows the panel with no yield between, so the bare display gets no frame of its own
        // before the cover lies over it.
        CoverDisplay?.Invoke();
        Music?.Begin(IsChapterLevelInProgress);
        SetPace(SpeedMode.Fight);

        var hero = SpawnHero();
        if (Battle.GetPetUnitsWithStats().Count > 0) yield return _pets.InitializePetsBehavioursAsync(hero, IsChapterLevelInProgress);
        PrepareGear(hero);
        PrepareCards(hero);
        // Just one of the two is raised, and the choice matters: on a start the purple star drops
        // clear the wallet and roll the wave's stars, on a resume they restore the saved point and
        // roll nothing.
        if (IsChapterLevelInProgress) _events.OnChapterBattleResume();
        else _events.OnChapterBattleStart();

        hero.Animation.Run();
        hero.RunPetsToTheirPlaces(Vector2.Zero, RunInSeconds, Ease.EaseOutQuad);
        yield return hero.Transform.MoveTo(hero.SpawnPointPosition, RunInSeconds);
        hero.Animation.Idle();
        Exit();
    }

    protected virtual void OpenBattlePanel() => _panels.Open<BattlePanel>();

    protected virtual IReadOnlyList<ISkillCardDefinition> GetHeroSkillCards() =>
        _decks.GetSkillCardsForHeroDefinition(Battle.GetPlayerUnitWithStats().UnitDefinitionId, CardStatus.Equipped);

    protected virtual UnitBehaviour SpawnHero()
    {
        var player = Battle.GetPlayerUnitWithStats();
        var template = _heroes.GetHeroDefinition(player.UnitDefinitionId)!.GetUnitPrefab();
        var hero = _spawner.SpawnPlayerUnit(template, player, spawnPointIndex: 0);
        // Stays subscribed after a death, so a hero who is revived and falls again raises both
        // events once more, in this order.
        hero.GetAttackable().OnDeath += fallen =>
        {
            _events.OnBeforePlayerHeroDeath(fallen);
            _events.OnPlayerHeroDeath(fallen);
        };
        return hero;
    }

    /// <summary>A rival wears what his own save says instead.</summary>
    protected virtual void PrepareGear(UnitBehaviour hero) => GearEffects.InitializeEffects(hero);

    /// <summary>
    /// The handler gets the deck, the perma cards and the taken cards, while the picker gets the
    /// deck alone. With deck A and B, perma card C and taken cards B and D, the handler is given A,
    /// B, C and D once each, and the picker A and B.
    /// </summary>
    protected virtual void PrepareCards(UnitBehaviour hero)
    {
        var heroId = hero.UnitCardWithStats.UnitDefinitionId;
        var deck = GetHeroSkillCards();
        var permaCards = _heroes.GetHeroServiceItem(heroId)!.GetPerks().Where(perk => perk.IsEquipped())
            .Select(perk => perk.GetPerkDefinition()).OfType<IPermaCardDefinition>().Select(perk => perk.GetSkill()).ToList();

        // A resumed battle may hold cards that have left the deck since.
        var takenIds = Battle.GetAcquiredSkillCardIds();
        var taken = _library.All<SkillBase>().Where(card => takenIds.Contains(card.GetDefinitionId()));
        _cards.SetSkillCardsServiceItems(_cardItems.GetMainChapterDeckSkillCardItemsDictionary(deck.Union(permaCards).Union(taken)));
        _playerSkills.Value.InitializeUnitBehaviour(hero);
        _playerSkills.Value.InitializeSkillCardPicker(deck);
        // A resumed hero gets his passives back from the acquired cards; only a fresh battle
        // activates the perma cards here.
        if (IsChapterLevelInProgress) _cards.RespawnPassivesFromAcquiredCards(hero);
        else permaCards.ForEach(card => _cards.ActivateWithoutParticles(hero, card));
    }
}
