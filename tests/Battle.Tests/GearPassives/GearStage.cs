/*
 * Puts a hero and one enemy in an arena, dresses the hero in passives written as text, and plays
 * scripted events on them. The public Play goes through a script word by word: the private Play
 * turns the word into an action and runs it, then Read fetches the value a test compares. Game
 * code that asks the battle service is answered by Answer from the stage's own ball and wave
 * counts, and handlers it subscribes there are called through Raise. A resume replaces the hero,
 * so Hero must be read again after one.
 */
using System.Globalization;
using Brimvale.Battle.Tests.Passives;
using Brimvale.Common.Campaign;
using Brimvale.Common.Gear;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Definitions;
using Brimvale.Features.Battle.Board;
using Brimvale.Features.Battle.GearPassives;

namespace Brimvale.Battle.Tests.GearPassives;

/// <summary>A hero in gear and an enemy, on whom a test plays a script of events such as "start hurt:60 kill end".</summary>
sealed class GearStage : IDisposable
{
    readonly ExperienceBallsOnFloorTracker _floor = new();
    /// <summary>
    /// Subscribers to the battle service's events, keyed by event name without the accessor's
    /// prefix. A value becomes null once its last handler is removed.
    /// </summary>
    readonly Dictionary<string, Delegate?> _handlers = [];
    readonly string[] _passives;
    int _balls;
    int _wave;

    /// <param name="passives">Each as "Trigger Key value > Effect Stat [type] value, Key value"; several are parted by semicolons.</param>
    /// <param name="parts">Further components of the hero.</param>
    /// <param name="kit">One of the game's heroes in place of a plain swordsman.</param>
    public GearStage(string passives, string stats = "", string parts = "", string? kit = null)
    {
        var battle = Answering.As<IMainChaptersBattleService>(Answer);
        Arena = new Arena(install: services =>
        {
            // The gear answer reads Arena only when it is called, as the property is still null
            // while the arena is being built. The experience answer adds its third argument to
            // Dropped and says true when the total is above zero.
            services.BindInstance(battle);
            services.BindInstance<IBattleWithSkillCards>(battle);
            services.BindInstance<IExperienceBallsOnFloorTracker>(_floor);
            services.BindInstance(Answering.As<IXpDropService>((_, arguments) => (Dropped += (int)arguments[2]!) > 0));
            services.BindInstance(Answering.As<IGearService>((_, _) => Arena!.Get<DefinitionLibrary>().All<SGradeGearDefinition>()));
            services.Bind<TriggerFactory>();
            services.Bind<SGearEffectsService>();
        });
        // Empty entries are removed so that a stage without passives wears none; a lone empty
        // entry would have no effect half for Wear to index.
        _passives = passives.Split("; ", StringSplitOptions.RemoveEmptyEntries);
        Hero = kit == null ? Arena.Hero(stats, parts) : Arena.Kit(kit, stats);
        Enemy = Arena.Enemy("Health 1000, IsMelee 1", at: Hero.Transform.Position + new Vector2(3, 0), basedOn: "ranged-enemy");
        Wear(_passives);
    }

    public Arena Arena { get; }
    public UnitBehaviour Hero { get; private set; }
    public UnitBehaviour Enemy { get; }
    public int Dropped { get; private set; }
    public List<SGearPassiveEffectBase> Effects => Hero.GetComponentsInChildren<SGearPassiveEffectBase>();

    /// <summary>Plays the events, and gives the reading after each: a stat, one of the enemy's as "enemy.Stat", or a word below.</summary>
    public string Play(string script, string reading) => string.Join(' ', script.Split(' ').Select(step =>
    {
        // A word without a number gets an amount of 1, so "hurt" is one point and "balls:-9"
        // passes -9. The join pulls the steps one at a time, so each reading is taken before the
        // next event is played.
        Play(step.Split(':')[0], step.Split(':') is [_, var amount] ? int.Parse(amount, CultureInfo.InvariantCulture) : 1);
        return MathF.Round(Read(reading), 2).ToString(CultureInfo.InvariantCulture);
    }));

    public void Dispose() => Arena.Dispose();

    /// <summary>
    /// Takes a half already cut into name and list. Two words such as "Evasion 5" make a flat
    /// modifier, three take the type from the middle one, and a name alone gives an empty list.
    /// </summary>
    static List<SerializableMetaStatModifier> Parameters(string[] half) => half is [_, var list]
        ? [.. list.Split(", ").Select(text => text.Split(' ')).Select(words => new SerializableMetaStatModifier(
            PassiveStage.Stat(words[0]), float.Parse(words[^1], CultureInfo.InvariantCulture),
            words.Length == 3 ? Enum.Parse<StatModType>(words[1]) : StatModType.Flat))]
        : [];

    /// <summary>
    /// The fixed words win over stat names. The firings are summed over the present hero's effects,
    /// so they start over after a resume; the damage is that of the latest hit, or 0 before there
    /// is one.
    /// </summary>
    float Read(string reading) => reading switch
    {
        "fired" => Effects.Sum(effect => effect.FiredCount),
        "damage" => Arena.Hits.LastOrDefault()?.Damage.Rounded() ?? 0,
        "balls" => _balls,
        "dropped" => Dropped,
        "enemies" => Arena.Attackables.AliveEnemyAttackables.Count,
        "shown" => Arena.Services.Sounds.Count(sound => sound.StartsWith("gear-", StringComparison.Ordinal)),
        _ => reading.Split('.') is ["enemy", var stat] ? Enemy.Value(PassiveStage.Stat(stat)) : Hero.Value(PassiveStage.Stat(reading)),
    };

    void Wear(string[] passives) => Arena.Get<SGearEffectsService>().ApplyEffects(Hero, [.. passives.Select(passive =>
    {
        var (trigger, effect) = (passive.Split(" > ")[0].Split(' ', 2), passive.Split(" > ")[1].Split(' ', 2));
        return new GearTriggerEffectEntry
        {
            Trigger = Arena.Get<DefinitionLibrary>().Get<TriggerDefinition>(trigger[0]),
            Effect = Arena.Get<DefinitionLibrary>().Get<SGearEffectDefinition>(effect[0]),
            TriggerParams = Parameters(trigger),
            EffectParams = Parameters(effect),
        };
    })]);

    /// <summary>
    /// Gets calls on the battle service by member name. Event accessors arrive as "add_Name" or
    /// "remove_Name" with the handler as sole argument; GetWaveIndex is given the wave, and other
    /// members the ball count.
    /// </summary>
    object? Answer(string member, object?[] arguments)
    {
        if (member.Split('_') is [var verb, var name] && arguments is [Delegate handler])
            _handlers[name] = verb == "add" ? Delegate.Combine(_handlers.GetValueOrDefault(name), handler)
                : Delegate.Remove(_handlers[name], handler);
        // The caller sets a total while AddBalls wants a change: with 7 balls held, setting 10
        // raises a change of 3.
        if (member == nameof(IBattleWithSkillCards.SetExperienceBalls)) AddBalls((int)arguments[0]! - _balls);
        return member == nameof(IMainChaptersBattleService.GetWaveIndex) ? _wave : _balls;
    }

    void Raise(string name, params object[] arguments) => _handlers.GetValueOrDefault(name)?.DynamicInvoke(arguments);

    void AddBalls(int change)
    {
        // The total moves first, so a handler that asks for the count already sees the new one.
        _balls += change;
        Raise(nameof(IBattleWithSkillCards.OnExperienceBallsChanged), change);
    }

    // Only his stats come along, as they do through a save.
    void Resume(string[] passives)
    {
        // Base values and modifiers are copied into fresh objects before the old hero is
        // destroyed. Passives are worn again from their text, so only what they kept in stats goes
        // on. Balls, wave and enemy stay as they were.
        var saved = new RuntimeStatsContainer(Hero.Stats.Stats.Select(stat => new Stat(stat.Id, stat.BaseValue)));
        foreach (var stat in Hero.Stats.Stats)
            stat.StatModifiers.ForEach(modifier => saved.AddModifier(stat.Id!, new StatModifier(modifier)));
        var (template, place) = (Hero.Template, Hero.Transform.Position);
        Hero.Object.DestroyNow();
        Hero = Arena.Spawner.SpawnPlayerUnit(template, new UnitWithStats("hero", saved), 0);
        Hero.Transform.Position = place;
        Wear(passives);
    }

    static ISkillCardDefinition Card(SkillRarityType rarity) =>
        Answering.As<ISkillCardDefinition>((_, _) => Answering.As<ISkillRarityData>((_, _) => rarity));

    /// <summary>
    /// The kill words and "other" strike an enemy made on the spot, which leaves Enemy standing.
    /// "hurt" is barred from missing, while "attacked" leaves that to the hit's defaults. "next"
    /// passes from one wave or sub-wave to another without the battle's own start and end, which
    /// only "start" and "end" raise.
    /// </summary>
    void Play(string step, int amount)
    {
        var events = Arena.Events;
        // Adding two delegates joins their handlers as they are at this moment, and those on the
        // left run first.
        Action act = step switch
        {
            "look" => () => { }
            ,
            "wait" => () => Arena.World.Run(amount),
            "turn" => () => Arena.Turn(Hero),
            "enemy-turn" => () => Arena.Turn(Enemy),
            "hurt" => () => Arena.Hit(Enemy, Hero, amount, hit => hit.CanMiss = false),
            "hurt-crit" => () => Arena.Hit(Enemy, Hero, amount, hit => hit.WillBeCrit = true),
            "self" => () => Arena.Hit(Hero, Hero, amount),
            "mended" => () => Arena.Hit(Enemy, Hero, -amount, hit => hit.InitChangeHealthPreset()),
            "attacked" => () => Arena.Hit(Enemy, Hero, amount),
            "dodge" => () => Arena.Hit(Enemy, Hero, amount, hit => hit.IsMissed = true),
            "heal" => () => Hero.GetAttackable().AddHealth(amount, false, false),
            "strike" => () => Arena.Hit(Hero, Enemy, amount),
            "miss" => () => Arena.Hit(Hero, Enemy, amount, hit => hit.IsMissed = true),
            "skill" => () => Arena.Hit(Hero, Enemy, amount, hit => hit.DamageTags = [Arena.Tags.SkillDamageTag]),
            "crit" => () => Arena.Hit(Hero, Enemy, amount, hit => hit.WillBeCrit = true),
            "other" => () => Arena.Hit(Hero, Arena.Enemy(), amount),
            "kill" => () => Arena.Hit(Hero, Arena.Enemy(), 1000),
            "kill-elite" => () => Arena.Hit(Hero, Arena.Enemy("IsElite 1"), 1000),
            "spawn" => () => Arena.Enemy(),
            "boss" => () => Enemy.SetStat(SA.IsBoss, amount),
            "armour" => () => Enemy.SetStat(SA.Defense, amount),
            "thorns" => () => Enemy.SetStat(SA.ReturnDamage, amount),
            "chapter" => events.OnChapterBattleStart,
            "wave" => () => _wave = amount,
            "start" => events.OnWaveOrSubWaveStart + events.OnStartWaveBattle,
            "next" => events.OnWaveOrSubWaveEnd + events.OnWaveOrSubWaveStart,
            "end" => events.OnEndWaveBattle + events.OnWaveOrSubWaveEnd,
            "card" => () => events.OnSkillCardPicked(Card(SkillRarityType.Common)),
            "epic" => () => events.OnSkillCardPicked(Card(SkillRarityType.Epic)),
            "extra" => () => events.OnExtraSkillCardPicked(Card(SkillRarityType.Common)),
            "board" => events.OnTransitionToBallsLevel + (() => Raise(nameof(IMainChaptersBattleService.OnBallsCollectStarted))),
            "leave" => events.OnTransitionFromBallsLevel,
            "balls" => () => AddBalls(amount),
            "drop" => () => Raise(nameof(IMainChaptersBattleService.OnExperienceBallDropped)),
            "floor" => () => Enumerable.Range(0, amount).ToList().ForEach(_ => _floor.Register(null!)),
            "sweep" => () => Enumerable.Range(0, _floor.Count).ToList().ForEach(_ => _floor.Unregister(null!)),
            "die" => () => Die(events),
            "rise" => Rise,
            "resume" => () => Resume(_passives),
            "resume-bare" => () => Resume([]),
            _ => throw new ArgumentException($"'{step}' is no event", nameof(step)),
        };
        act();
    }

    void Die(InGameEventsContainer events)
    {
        Hero.GetAttackable().Die(true);
        events.OnBeforePlayerHeroDeath(Hero.GetAttackable());
    }

    void Rise()
    {
        // The world runs only after an accepted revival, and until the hero no longer counts as
        // dead, so the next reading sees him alive.
        if (Hero.GetAttackable().TryRevive()) Arena.World.RunUntil(() => !Hero.IsDead());
    }
}
