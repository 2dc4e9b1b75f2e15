/*
 * Sets up a hero who can be given cards and sent to fight. The constructor builds the arena,
 * writes the hero's stats, spawns him, registers every card of the library and only then starts
 * PlayerSkills, which needs the hero, the handler and the list of cards. Tests afterwards pick
 * cards by identifier and read the results from the arena, which Dispose releases.
 */
using Brimvale.Common.Heroes;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Definitions;
using Brimvale.Features.Battle.Cards;
using Brimvale.Features.CardUpgrades;
using Brimvale.Features.Economy;

namespace Brimvale.Battle.Tests;

/// <summary>A real hero in an arena, with a purse and all the game's cards.</summary>
public sealed class CardTable : IDisposable
{
    readonly Dictionary<string, ISkillCardServiceItem> _items = [];
    readonly int _cardLevel;

    /// <param name="stats">Base values in place of his own.</param>
    public CardTable(string stats = "", int seed = 1, int cardLevel = 0, float healthScaler = 1, string hero = "Yasuhiro")
    {
        // Stored first, because Add reads it for each card registered below.
        _cardLevel = cardLevel;
        Arena = new Arena(seed, container => container.Install<EconomyInstaller>());
        var library = Arena.Get<DefinitionLibrary>();
        var definition = library.Get<HeroDefinition>(hero);
        var own = definition.GetBaseStats(deckbuilding: false);
        // Later entries win, as each stat is set in turn: with "Health 100000," his own health is
        // written first and then replaced. Empty pieces are dropped, so a trailing comma does no
        // harm.
        var changes = $"Health {own.Health},Attack {own.Attack},{stats}".Split(',', StringSplitOptions.RemoveEmptyEntries);
        var unit = new UnitWithStats(hero, new RuntimeStatsContainer());
        foreach (var stat in own.Stats.Concat(changes.Select(BaseStatAttributeValue.Parse)))
            unit.StatsContainer.SetAttribute(stat.Attribute, stat.Value);
        Hero = Arena.Spawner.SpawnPlayerUnit(definition.GetUnitPrefab(), unit, spawnPointIndex: 0);
        Hero.Transform.Position = Hero.SpawnPointPosition;

        Battle.Initialize(Hero.UnitCardWithStats, new StatScalers(healthScaler, 1, 1));
        Handler = new SkillCardBehaviourHandler(Battle, Arena.World.Log);
        Handler.SetSkillCardsServiceItems(_items);
        foreach (var card in library.All<SkillBase>()) Add(card);

        Skills = Arena.Get<IInstantiator>().Instantiate<PlayerSkills>(Arena.Template("<PlayerSkills />"));
        Skills.InitializeLevelComponent(Arena.Events, Battle, Handler);
        Skills.InitializeUnitBehaviour(Hero);
        // Cards builds a new list on each call, so a card added after this point is not in the one
        // handed over here.
        Skills.InitializeSkillCardPicker(Cards);
    }

    public Arena Arena { get; }
    public UnitBehaviour Hero { get; }
    public SkillCardPicker Battle { get; } = new();
    public SkillCardBehaviourHandler Handler { get; }
    public PlayerSkills Skills { get; }

    /// <summary>All but the hexes, which only a league match has.</summary>
    public List<ISkillCardDefinition> Cards =>
        [.. _items.Values.Select(item => item.GetDefinition()).Where(card => card is not PantheonAttributeSkillCard)];

    /// <summary>
    /// Throws for an unknown identifier, so a misspelt card fails the test at once.
    /// </summary>
    public ISkillCardDefinition this[string id] => _items[id].GetDefinition();

    /// <summary>The cards of a list of identifiers such as "cm_edge cm_edge ya_twin".</summary>
    public List<ISkillCardDefinition> Deck(string ids) => [.. ids.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(id => this[id])];

    public T Add<T>(T card) where T : SkillBase
    {
        // A card made by a test may lack an identifier and gets one from the count, such as
        // "card-7" when seven are registered. A card whose identifier is already taken replaces
        // the earlier one.
        if (card.Id.Length == 0) card.SetDefinitionId($"card-{_items.Count}");
        _items[card.Id] = new SkillCardServiceItem(card, _cardLevel, [3, 6, 9], Arena.Services, Arena.World.Log);
        return card;
    }

    /// <summary>Takes the cards one by one, without paying.</summary>
    public void Pick(string ids)
    {
        foreach (var card in Deck(ids))
        {
            // Asked just before each purchase, so the cards taken earlier in the list count
            // towards what is allowed.
            Assert.True(Handler.CanActivate(Hero, card), $"{card} would not be offered.");
            Skills.BuySkills(new BuySkillsData([card], BallsToPay: 0));
        }
    }

    /// <summary>
    /// Passes the difference, not the goal: at 200 of 200 health, a share of 0.25 gives 50 - 200 =
    /// -150.
    /// </summary>
    public void WoundTo(float share) =>
        Hero.GetAttackable().AdjustCurrentHealthSilently(Hero.GetMaxHealth() * share - Hero.GetCurrentHealth());

    public void Dispose() => Arena.Dispose();
}
