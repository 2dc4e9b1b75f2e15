/*
 * Sets up two facing lanes in a small scene and lets a test play hex cards on them step by step.
 * The HexDuel constructor binds plain answers for the services a full match would supply, loads
 * the scene, and calls Begin on both lanes, which spawns their heroes and links their card
 * handlers. After that a test sends soldiers, starts waves, buys cards and resolves hits through
 * the lanes, while time passes only when the shared World is run. Dispose has to come last, as it
 * also reports the errors logged on the way.
 */
using System.Numerics;
using Brimvale.Common.Battle;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.HexCards;
using Brimvale.Common.MetaStats;
using Brimvale.Common.Pantheon;
using Brimvale.Common.SkillCards;
using Brimvale.Common.Tutorial;
using Brimvale.Common.Units;
using Brimvale.Engine;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.Engine.Scenes;
using Brimvale.Engine.Templates;
using Brimvale.Features.Battle;
using Brimvale.Features.Battle.Cards;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.Pantheon;
using Brimvale.Features.Battle.Units;
using Brimvale.Features.CardUpgrades;
using Brimvale.Features.Pooling;
using Brimvale.UI.HexCards;
using static Brimvale.Common.MetaStats.StatVocabulary;

namespace Brimvale.Testing;

/// <summary>Two lanes with heroes and all hex cards, without the flow of a match: the test sends soldiers and begins waves.</summary>
public sealed class HexDuel : IDisposable
{
    /// <summary>
    /// Put into both lane objects of the scene, so the two sides have the same parts. HexDuelLane
    /// looks for PantheonPlayerSkills on its own object and can't install without it.
    /// </summary>
    const string Lane = """
        <NestedContainer />
        <PantheonPlayerSkills />
        <Battlefield />
        <Object basedOn="hex-behaviours" />
        """;

    /// <summary>
    /// The constructor finds the boxes by these names and the lanes by their order, so the own lane
    /// has to stay before the rival's.
    /// </summary>
    static readonly ContentCatalog Content = ContentCatalog.Of(ContentFolder.Locate()).With("scenes/duel.xml", $"""
        <Scene>
          <Object basedOn="hex-cards-overlay" />
          <Object>
            <Canvas />
            <Box name="card" place="540,1526 300x520" />
            <Box name="own energy" place="115,880 150x72" />
            <Box name="rival energy" place="115,152 150x72" />
          </Object>
          <Object>{Lane}<HexDuelLane /></Object>
          <Object position="0 5.74">{Lane}<HexDuelLane IsRival="true" /></Object>
        </Scene>
        """);

    readonly Container _program;

    public HexDuel(int seed = 1, float playerOffset = 0)
    {
        World = new World(seed: seed);
        _program = ProgramContainer.Create(World, Content);
        _program.BindInstance(_program.Resolve<DefinitionLibrary>().Get<GameConfigReference>().GameConfig);
        // Begin hands this same instance to each card's service item, so a change a test makes to
        // Services reaches the cards as well.
        _program.BindInterfaces<ArenaServices>().FromInstance(Services);
        _program.Bind<IBattleStatisticsContainer>().To<BattleStatisticsContainer>();
        _program.BindInstance(Answering.As<ITutorialService>((_, _) => true));
        _program.BindInstance(Answering.As<IPantheonBotCardPicker>((_, _) => null));
        _program.BindInstance<IPantheonBattleConfig>(new PantheonBattleConfig());
        // Only the player's offset can be set by a test; other members of the config answer 0.
        _program.BindInstance(Answering.As<IEnvironmentScrollAnimationConfig>(
            (name, _) => name == nameof(IEnvironmentScrollAnimationConfig.GetPlayerOffset) ? playerOffset : 0f));
        // Troops are made up from their ids: "Elite Ranged" gives an elite with a ranged attack.
        // An id that is null or not of two words, such as "hero", gives null. Send names its
        // soldiers in this form.
        _program.BindInstance(Answering.As<IPantheonService>((_, arguments) => TroopOf((string?)arguments[0])));
        // Cards is read at each call, not now, so the answer is the full list once it is filled
        // below. Other members answer false.
        _program.BindInstance(Answering.As<IPantheonBattleLevelBehaviour>(
            (name, _) => name == nameof(IPantheonBattleLevelBehaviour.GetAllHexCards) ? Cards : false));
        _program.Start();
        var scene = Scene = _program.Resolve<SceneLoader>().Load("duel", container => container.Bind<SimplePool>());

        // Has to be filled before the lanes begin, because Begin builds each lane's card items
        // from it.
        Cards = [.. _program.Resolve<DefinitionLibrary>().All<PantheonAttributeSkillCard>().Where(card => card.Id.StartsWith("hx_"))];
        var lanes = scene.Root.GetComponentsInChildren<HexDuelLane>();
        (Own, Rival) = (lanes[0], lanes[1]);
        // The first call finds no rival hero and leaves the lanes unlinked; the second finds both
        // heroes and links them in both directions.
        Own.Begin(this, Rival);
        Rival.Begin(this, Own);
        // Sent only when both lanes have a hero, skills and linked card handlers, so whatever
        // reacts to the start finds them in place.
        foreach (var lane in lanes) lane.Events.OnChapterBattleStart();
        Animations = scene.Container.Resolve<IHexCardAnimationOrchestrator>();
        Registry = scene.Container.Resolve<IHexCardAnimationRegistry>();
        // The ids match what each lane answers for get_LaneId, and what Buy passes when it begins
        // a session.
        Registry.RegisterEnergyCounter(PantheonLaneId.Player, Find("own energy"));
        Registry.RegisterEnergyCounter(PantheonLaneId.Bot, Find("rival energy"));
        Anchors = new() { [HexAnimationCardAnchor.Center] = Find("card") };

        Box Find(string name) => scene.Root.FindChild(name)!.GetComponent<Box>()!;
    }

    public World World { get; }
    public Scene Scene { get; }
    public ArenaServices Services { get; } = new();
    public List<ISkillCardDefinition> Cards { get; } = [];

    /// <summary>
    /// Throws if no hex card has the id, so a misspelt one fails at once.
    /// </summary>
    public ISkillCardDefinition this[string id] => Cards.First(card => card.GetDefinitionId() == id);

    public HexDuelLane Own { get; }
    public HexDuelLane Rival { get; }
    public IHexCardAnimationOrchestrator Animations { get; }
    public IHexCardAnimationRegistry Registry { get; }

    /// <summary>The widget of the card that is bought.</summary>
    public Dictionary<HexAnimationCardAnchor, Box> Anchors { get; }

    /// <summary>The trails that fly just now.</summary>
    public int TrailsInTheAir => Scene.Root.GetComponentsInChildren<HexCardTrailFlyAnimator>().Count;

    public void StartWave()
    {
        // Both lanes hear that the wave starts before either hears that its battle does, so
        // neither fights while the other is still preparing.
        foreach (var lane in (HexDuelLane[])[Own, Rival]) lane.Events.OnWaveOrSubWaveStart();
        foreach (var lane in (HexDuelLane[])[Own, Rival]) lane.Events.OnStartWaveBattle();
    }

    public void EndWave()
    {
        // Only the events are sent. Soldiers still standing are not removed here.
        Own.Events.OnWaveOrSubWaveEnd();
        Rival.Events.OnWaveOrSubWaveEnd();
    }

    /// <summary>
    /// Makes a test fail if the game logged errors, even when its own checks passed.
    /// </summary>
    public void Dispose()
    {
        _program.Resolve<SceneLoader>().Unload("duel");
        _program.Dispose();
        // Copied before the world and its log are disposed of, and thrown only at the end, so a
        // failure leaves nothing open.
        var errors = ((MemoryLog)World.Log).Errors.ToList();
        World.Dispose();
        if (errors.Count > 0) throw new InvalidOperationException(string.Join('\n', errors));
    }

    // A soldier's id says what he is: "Elite Ranged".
    static IPantheonUnitDefinition? TroopOf(string? id) => id?.Split(' ') is not [var grade, var attackType]
        ? null
        : Answering.As<IPantheonUnitDefinition>((name, _) => name == "get_UnitGradeType"
            ? Enum.Parse<UnitGradeType>(grade)
            : Enum.Parse<UnitAttackType>(attackType));
}

/// <summary>One side of a <see cref="HexDuel"/>.</summary>
public sealed class HexDuelLane : ComponentInstaller
{
    /// <summary>
    /// Bound as the lane's battle, so cards bought through Skills end up here, and HeldCards reads
    /// them back.
    /// </summary>
    readonly SkillCardPicker _battle = new();
    HexDuel _duel;
    /// <summary>
    /// Filled through the add and remove accessors that Answer handles, and called by Hide.
    /// </summary>
    Action? _hiding;

    public bool IsRival { get; set; }
    public UnitBehaviour Hero { get; private set; }
    public HexDuelLane Other { get; private set; }
    public PantheonPlayerSkills Skills { get; private set; }
    public InGameEventsContainer Events => Get<InGameEventsContainer>();
    public string HeldCards => string.Join(' ', _battle.GetAcquiredSkillCardIds());

    /// <summary>The soldiers who fight this lane's hero.</summary>
    public List<UnitBehaviour> Soldiers => Get<UnitsContainer>().EnemyUnits;

    public int Energy
    {
        get => Skills.ExperienceBalls;
        set => Skills.ExperienceBalls = value;
    }

    /// <summary>
    /// Has to run before Begin, which uses Skills and resolves the handler bound here.
    /// </summary>
    public override void InstallBindings()
    {
        Skills = GetComponent<PantheonPlayerSkills>()!;
        Container.BindInstance(Skills);
        Container.BindInstance<IBattleWithSkillCards>(_battle);
        Container.Bind<SkillCardBehaviourHandler>();
        // Answer looks at the lane's properties at each call, so it can be bound now although Hero
        // and Other are set only in Begin.
        Container.BindInstance(Answering.As<IPantheonLaneLevelBehaviour>(Answer));
    }

    public T Get<T>() where T : notnull => Container.Resolve<T>();

    /// <summary>
    /// The order matters: the battle takes its stats from the hero's card, and the skills take the
    /// battle, the handler and then the hero.
    /// </summary>
    internal void Begin(HexDuel duel, HexDuelLane other)
    {
        (_duel, Other) = (duel, other);
        var stats = StatsOf("Health 100, Attack 10, Defense 10");
        Hero = Get<UnitSpawnerBehaviour>().SpawnPlayerUnit(Arena.Template("""<Object basedOn="melee-hero" drawing="yasuhiro" />"""),
            new UnitWithStats("hero", stats), 0);
        Hero.Transform.Position = Transform.Position + new Vector2(-2.6f, 0);
        _battle.Initialize(Hero.UnitCardWithStats, new StatScalers(1, 1, 1));
        // Each lane gets service items of its own for the shared card definitions.
        Get<SkillCardBehaviourHandler>().SetSkillCardsServiceItems(duel.Cards.ToDictionary(card => card.GetDefinitionId(),
            ISkillCardServiceItem (card) => new SkillCardServiceItem((SkillBase)card, 0, [3, 6, 9], duel.Services, World.Log)));
        Skills.InitializeLevelComponent(Events, _battle, Get<SkillCardBehaviourHandler>());
        Skills.InitializeUnitBehaviour(Hero);
        // Linking needs both heroes, so it is left to whichever lane begins second.
        if (other.Hero != null) Pair(this, other);
    }

    /// <summary>Sends soldiers against this lane's hero: m and r are common ones, M and R elites, B the boss.</summary>
    public void Send(string army, string stats = "")
    {
        foreach (var letter in army)
        {
            // The boss is tested first, since B is a capital too and would otherwise be an elite.
            // "mRB" gives a normal melee soldier, an elite ranged one and a melee boss.
            var grade = letter == 'B' ? UnitGradeType.Boss : char.IsUpper(letter) ? UnitGradeType.Elite : UnitGradeType.Normal;
            var attack = char.ToLower(letter) == 'r' ? UnitAttackType.Ranged : UnitAttackType.Melee;
            var template = Arena.Template($"""<Object basedOn="{attack.ToString().ToLower()}-enemy" drawing="gnawer" />""");
            // The id is grade and attack type with a space between, which is the form TroopOf
            // takes apart. A test's own stats come after the two defaults.
            var soldier = Get<UnitSpawnerBehaviour>().SpawnUnit(template,
                new UnitWithStats($"{grade} {attack}", StatsOf($"Health 100, Attack 10, {stats}")), UnitType.Enemy, attack);
            // The offset grows with the number of soldiers on the lane, so they stand in a row and
            // not on one spot.
            soldier.Transform.Position = Transform.Position + new Vector2(1 + Soldiers.Count, 0);
        }

        // Only small letters count, so "mmR" passes 2. The number covers this army alone, without
        // soldiers sent before.
        Hero.SetStat(SA.PantheonStats.SpawnedNormalEnemiesCounter, army.Count(char.IsLower));
    }

    /// <summary>Takes a card for nothing, as from the panel, and lets its trails fly for so long.</summary>
    public void Buy(string id, float seconds = 2)
    {
        var card = (PantheonAttributeSkillCard)_duel[id];
        // The purchase lies between beginning and playing the session, so the animations it sets
        // off belong to this card and lane.
        _duel.Animations.BeginSession(_duel.Anchors, card.AnimationDefinition, IsRival ? PantheonLaneId.Bot : PantheonLaneId.Player);
        Get<SkillCardBehaviourHandler>().GetPantheonPrice(card);
        // Nothing is paid, so a test needn't fill Energy first.
        Skills.BuySkills(new BuySkillsData([card], BallsToPay: 0));
        _duel.Animations.PlaySession(null);
        // Running for less time than the trails need leaves some flying, which TrailsInTheAir can
        // then count.
        _duel.World.Run(seconds);
    }

    /// <summary>Resolves a hit of normal damage at once.</summary>
    public void Hit(UnitBehaviour source, UnitBehaviour target, float damage)
    {
        var tag = Get<DamageTagsDefinitionsProvider>().NormalDamageTag;
        Get<DamageInstance.Factory>().Create(source.GetAttackable(), target.GetAttackable(), damage, tag).ResolveDamage();
    }

    /// <summary>
    /// Plays one whole turn of the unit and returns when it is over. The shared world runs
    /// meanwhile, so the other lane moves on too.
    /// </summary>
    public void Turn(UnitBehaviour unit)
    {
        var turn = Get<UnitsContainer>().StartRoutine(unit.MakeTurnCoroutine());
        _duel.World.RunUntil(() => turn.IsDone);
    }

    /// <summary>
    /// Does nothing if nobody has subscribed.
    /// </summary>
    public void Hide() => _hiding?.Invoke();

    /// <summary>
    /// Each handler takes its own hero first and the opponent second.
    /// </summary>
    static void Pair(HexDuelLane first, HexDuelLane second)
    {
        first.Get<SkillCardBehaviourHandler>().InitializeForPantheon(first.Hero, second.Hero);
        second.Get<SkillCardBehaviourHandler>().InitializeForPantheon(second.Hero, first.Hero);
    }

    static RuntimeStatsContainer StatsOf(string text)
    {
        var stats = new RuntimeStatsContainer();
        // Empty pieces are dropped, so "Health 100, Attack 10, ", which Send makes when no stats
        // are given, reads as two stats.
        foreach (var each in text.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            var stat = BaseStatAttributeValue.Parse(each);
            stats.SetAttribute(stat.Attribute, stat.Value);
        }

        return stats;
    }

    /// <summary>
    /// Stands behind the lane's IPantheonLaneLevelBehaviour. Members arrive by accessor name, so a
    /// property is "get_" and its name, and an event has "add_" and "remove_".
    /// </summary>
    object? Answer(string member, object?[] arguments)
    {
        switch (member)
        {
            case "add_OnHidingLane": _hiding += (Action?)arguments[0]; return null;
            case "remove_OnHidingLane": _hiding -= (Action?)arguments[0]; return null;
            case "get_LaneId": return IsRival ? PantheonLaneId.Bot : PantheonLaneId.Player;
            case "get_PlayerBehavior": return Hero;
            case "get_OpponentBehavior": return Other.Hero;
            // Gives the rival's own answering object, which in turn names this lane as its
            // opponent.
            case "get_OpponentLaneLevelBehaviour": return Other.Get<IPantheonLaneLevelBehaviour>();
            case "get_PantheonPlayerSkills": return Skills;
            case "get_UnitsContainer": return Get<UnitsContainer>();
            // A member not covered above throws with its name, so a new use of the interface shows
            // up at once and not as a silent null.
            default: throw new NotSupportedException(member);
        }
    }
}
