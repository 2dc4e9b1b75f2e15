/*
 * Turns the damage and deaths of the watched attackables into balls on the board. The handlers
 * work out a count from unit stats and pass it to SpawnExperienceDrop, through which requests from
 * the drop service come as well; it starts a Drop routine that waits, takes balls from the pool
 * and lists them. Initialize has to run before the component is enabled, since OnEnabled reads the
 * container and the service that it sets. A ball stays listed until ReleaseExperienceBall hands it
 * back.
 */
using System.Collections;
using Brimvale.Common.Campaign;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Utilities;
using Brimvale.Features.Battle.Units;
using Brimvale.Features.Pooling;

namespace Brimvale.Features.Battle.Board;

/// <summary>Decides how many experience balls a hit or a death drops, and keeps those that lie on the floor.</summary>
public sealed class ExperienceDropBehaviour : Component
{
    const string SelfDropSource = "Self Experience Drop";

    Template _experienceDropPrefab;

    readonly List<ExperienceBallBehaviour> _droppedExperienceBalls = [];
    AttackablesContainer _attackablesContainer;
    UnitsContainer _unitsContainer;
    IExperienceBallsOnFloorTracker _experienceBallsOnFloorTracker;
    IXpDropService _xpDropService;
    IBattleDeckVFXService _deckEffects;
    IMainChaptersBattleService? _mainChaptersBattleService;
    FastPool<ExperienceBallBehaviour> _experienceBallsPool;
    ITolvatRaceService? _race;
    ITolvatRaceConfig? _raceConfig;
    /// <summary>
    /// Counts the Drop routines under way, not the balls still to come.
    /// </summary>
    int _runningDrops;

    /// <summary>Modes without a board switch it off.</summary>
    public bool IsActive { get; set; } = true;

    /// <summary>Whether a race that the player has joined gets its balls from here, too.</summary>
    public bool DropsRaceBalls { get; set; } = true;

    /// <summary>Whether balls are still to come from a unit that has fallen.</summary>
    public bool IsDropping => _runningDrops > 0;

    /// <summary>In the order in which they fell.</summary>
    public IReadOnlyList<ExperienceBallBehaviour> DroppedExperienceBalls => _droppedExperienceBalls;

    /// <summary>
    /// Null while there is no player unit: hits then drop nothing, and an enemy's death pays only
    /// its own base amount.
    /// </summary>
    RuntimeStatsContainer? Hero => _unitsContainer.PlayerUnits is [var hero, ..] ? hero.GetAttackable().StatsContainer : null;

    void Initialize(AttackablesContainer attackables, UnitsContainer units, IExperienceBallsOnFloorTracker tracker, IXpDropService drops,
        IBattleDeckVFXService deckEffects, IInstantiator instantiator, IMainChaptersBattleService? battle = null)
    {
        (_attackablesContainer, _unitsContainer, _experienceBallsOnFloorTracker) = (attackables, units, tracker);
        (_xpDropService, _deckEffects, _mainChaptersBattleService) = (drops, deckEffects, battle);
        _experienceBallsPool = new FastPool<ExperienceBallBehaviour>(instantiator, _experienceDropPrefab);
    }

    void Construct(ITolvatRaceService? race = null, ITolvatRaceConfig? raceConfig = null) => (_race, _raceConfig) = (race, raceConfig);

    /// <summary>
    /// Only the wait before the first ball is left out; a source with a BetweenDropsDelay that is
    /// no player unit still spaces the others.
    /// </summary>
    public void SpawnImmediateAt(AttackableBehaviour? source, Vector2 position, int count, bool isTolvatRaceBall = false) =>
        SpawnExperienceDrop(count, source, position, isTolvatRaceBall, delay: 0);

    public void SpawnExperienceDrop(int ballCount, AttackableBehaviour? source, Vector2 spawnPosition, bool isTolvatRaceBall, float delay)
    {
        if (IsActive && ballCount > 0 && source != null) StartRoutine(Drop(ballCount, source, spawnPosition, isTolvatRaceBall, delay));
    }

    public void ReleaseExperienceBall(ExperienceBallBehaviour ball)
    {
        // Only a ball that is still listed goes back, so a second release cannot put it into the
        // pool twice.
        if (_droppedExperienceBalls.Remove(ball)) _experienceBallsPool.Release(ball);
    }

    protected override void OnEnabled()
    {
        _attackablesContainer.AliveAttackables.ForEach(Watch);
        _attackablesContainer.OnAliveAttackableAdded += Watch;
        _xpDropService.AttachProvider(this);
    }

    protected override void OnDisabled()
    {
        _attackablesContainer.OnAliveAttackableAdded -= Watch;
        _xpDropService.DetachProvider(this);
        // A Drop that is cut short never reaches its own decrement, and without this reset
        // IsDropping would stay true.
        _runningDrops = 0;
    }

    // A unit leaves the living before it tells of its death, so it is watched for as long as it exists; a revived one only once.
    void Watch(AttackableBehaviour attackable)
    {
        // Removing a handler that is not there does nothing, so removing before adding leaves one
        // subscription however often Watch runs, also when the component is enabled again.
        attackable.OnAfterTakeDamage -= OnTakeDamage;
        attackable.OnAfterTakeDamage += OnTakeDamage;
        attackable.OnDeath -= OnDeath;
        attackable.OnDeath += OnDeath;
    }

    void OnTakeDamage(DamageInstance hit)
    {
        // The units keep their handlers while this component is disabled, so the check has to be
        // made here.
        if (!IsActiveAndEnabled || !hit.CanGiveBalls || Hero is not { } hero) return;
        var hitsEnemy = hit.Target.UnitType == UnitType.Enemy;
        // With no enemy on either side the hit counts as a self hit; a hit without a source on a
        // unit that is no enemy ends up here, too.
        if (!hitsEnemy && hit.Source?.UnitType != UnitType.Enemy)
        {
            DropFromSelfHit(hit.Target, hero);
            return;
        }

        var (chance, amount) = hitsEnemy ? (SA.XPOnHitChance, SA.XPOnHitAmount) : (SA.XPOnGetHitChance, SA.XPOnGetHitAmount);
        if (hit.ContainsDamageTagWithoutDropBallsOnHit() || !Rolls(hero[chance])) return;
        SpawnImmediateAt(hit.Target, hit.Target.Transform.Position, (int)hero[amount]);
        if (hitsEnemy && hit.Source != null) _deckEffects.Trigger(hit.Source.StatsContainer.GetStat(chance));
    }

    // Hurting oneself pays only up to an allowance for the whole battle.
    void DropFromSelfHit(AttackableBehaviour victim, RuntimeStatsContainer hero)
    {
        // The smaller of the pay for one hit and what is left: with 3 a hit and 5 left, the first
        // drop pays 3 and the second 2, and then the check below ends it.
        var amount = BigFloat.Min(hero[SA.XPOnSelfHitAmount], hero[SA.AvailableSelfDropXP]);
        if (amount <= 0 || !Rolls(hero[SA.XPOnSelfHitChance])) return;
        SpawnImmediateAt(victim, victim.Transform.Position, (int)amount);
        // Charged only after the roll has succeeded, so a failed roll uses up nothing.
        hero.AddModifier(SA.AvailableSelfDropXP, -amount, StatModType.Flat, SelfDropSource);
    }

    void OnDeath(AttackableBehaviour fallen)
    {
        if (!IsActiveAndEnabled) return;
        var targets = fallen.GetComponent<ExperienceDropTargets>();
        var position = (targets?.SpawnPoint ?? fallen.Transform).Position;
        // Whatever is not a player unit pays as an enemy here, while OnTakeDamage asks for the
        // Enemy type itself.
        var isEnemy = fallen.UnitType != UnitType.Player;
        var delay = isEnemy ? targets?.OnDeathDelay ?? 0 : 0;
        var isRacing = DropsRaceBalls && _race?.EventState == LiveEventState.ActiveJoined;
        // Rolled apart from the normal balls, so a race ball comes on top of them and does not
        // replace one.
        if (isEnemy && isRacing && _raceConfig!.EnemyBallDropProbability > World.Random.Value())
            SpawnExperienceDrop(1, fallen, position, isTolvatRaceBall: true, delay);
        var count = isEnemy
            ? World.Random.RandomRoundToInt((float)BallsOf(fallen))
            : (int)fallen.GetStat(SA.PlayerUnitExperienceDropOnDeath);
        SpawnExperienceDrop(count, fallen, position, isTolvatRaceBall: false, delay);
    }

    /// <summary>
    /// Starts from the enemy's own stat and adds the hero's bonuses. Each chance has its own roll,
    /// so one death can collect several of them.
    /// </summary>
    BigFloat BallsOf(AttackableBehaviour enemy)
    {
        var amount = enemy.GetStat(SA.XPOnDeath);
        if (Hero is not { } hero) return amount;
        amount += Shown(hero.GetStat(SA.XPBoost));
        if (Rolls(hero[SA.AdditionalXPOnDeathChance])) amount += Shown(hero.GetStat(SA.AdditionalXPOnDeathCount));
        if (Rolls(hero[SA.SGradeCollectorBootsEpicBallsChance])) amount += hero[SA.SGradeCollectorBootsEpicBallsCount];
        if (Rolls(hero[SA.SGradeCollectorBootsLegendaryBallsChance])) amount += hero[SA.SGradeCollectorBootsLegendaryBallsCount];
        if (enemy.GetStat(SA.IsElite) > 0) amount += hero[SA.EliteEnemyAdditionalBallsAmount];
        // Comes last, so it scales the bonuses as well: 2 of its own, 1 from the boost and 3 for
        // an elite make 6, and a multiplicator of 1.5 makes that 9. At 0 or below it is passed
        // over and the sum stays as it is.
        return hero[SA.XpDropMultiplicator] > 0 ? amount * hero[SA.XpDropMultiplicator] : amount;
    }

    BigFloat Shown(Stat stat)
    {
        _deckEffects.Trigger(stat);
        return stat.Value;
    }

    /// <summary>
    /// A chance of zero or less fails without drawing a random number.
    /// </summary>
    bool Rolls(BigFloat percent) => percent > 0 && World.Random.RollPercent(percent);

    IEnumerator Drop(int count, AttackableBehaviour source, Vector2 position, bool isTolvatRaceBall, float delay)
    {
        var targets = source.GetComponent<ExperienceDropTargets>();
        var between = source.UnitType == UnitType.Player ? 0 : targets?.BetweenDropsDelay ?? 0;
        // Counted before the delay, so IsDropping is already true while the first ball is being
        // waited for.
        _runningDrops++;
        if (delay > 0) yield return Wait.Seconds(delay);
        for (var i = 0; i < count; i++)
        {
            // The pause lies only between balls: three balls at 0.2 seconds take 0.4 seconds after
            // the delay.
            if (i > 0 && between > 0) yield return Wait.Seconds(between);
            var ball = _experienceBallsPool.Get(Object, position);
            // Listed before Initialize, which registers the ball with the tracker and so raises
            // its event; listeners then already find the ball in DroppedExperienceBalls.
            _droppedExperienceBalls.Add(ball);
            ball.Initialize(_experienceBallsOnFloorTracker, isTolvatRaceBall, targets?.Target);
            _mainChaptersBattleService?.RaiseExperienceBallDropped();
        }
        _runningDrops--;
    }
}
