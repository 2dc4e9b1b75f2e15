/*
 * Prepares a layout of gates and obstacles and serves it while balls fall. Initialize comes first:
 * it settles values, hiding and sides, and only then lays out the pieces, which fill the obstacle
 * and effector lists. InitializeAndAnimateMultipliersCoroutine follows with the tolls, the bonus
 * gate and the upgrades. In play, ApplyEffectors tries a ball against the effectors, and the
 * pieces ask PresenceAt how far they have popped up or, after Leave, shrunk.
 */
using System.Collections;
using System.Runtime.InteropServices;
using Brimvale.Common.Audio;
using Brimvale.Common.Cheats;
using Brimvale.Engine.Physics;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Board;

/// <summary>One layout of the board. Each time it is placed it shifts its gates' values, and may hide one and change sides.</summary>
public sealed class BallsLevel : Component
{
    const float AppearSeconds = 0.4f;
    const float PopSeconds = 0.18f;
    const float UpgradeSeconds = 0.5f;
    const float BetweenUpgrades = 0.1f;
    /// <summary>
    /// A gate needs at least this value to be lowered, so lowering never leaves less than 2.
    /// </summary>
    const int SmallestLowered = 3;

    const int CheatBonus = 2;
    const int CheatUpgradeStrength = 2;
    const int CheatUpgradesCount = 4;

    // Each is one bit in a ball's record.
    const int MostEffectors = 64;

    /// <summary>The gate above the first row, which only a card switches on.</summary>
    public BallMultiplier BonusMultiplier;

    public float HideRandomEffectorProbability = 0.5f;

    /// <summary>The ramps of the gates, by rising value.</summary>
    public List<ColorByValue> ColorsByValue = [];

    /// <summary>With the three counts below, what the fast mode estimates a run from.</summary>
    public float TotalMultiplierValue = 2;
    public int BouncerCount;
    public int usefullMultiplierCount = 3;
    public int totalMultiplierCount = 3;

    Template MultiplierUpgradeTrailPrefab;
    string _upgradeEffect;
    string _upgradeSound;

    readonly List<Obstacle> _obstacles = [];
    readonly List<BallEffector> _effectors = [];
    IInstantiator _instantiator;
    IBattleCheatsService? _cheats;
    BallsSpawner _spawner;
    UnitsContainer? _unitsContainer;
    double _shownAt;
    /// <summary>
    /// Until Leave is called this lies so far ahead that PresenceAt sees no shrinking.
    /// </summary>
    double _leftAt = double.MaxValue;

    public BallsLevelEnvData EnvData => field ??= GetComponent<BallsLevelEnvData>()!;
    public Color WallColor { get; private set; } = BoardPaint.Steel;
    public Color ChuteColor { get; set; } = BoardPaint.Lever;
    /// <summary>
    /// The span looks straight into the list, so nothing may be added or removed while one is in
    /// use.
    /// </summary>
    public ReadOnlySpan<Obstacle> Obstacles => CollectionsMarshal.AsSpan(_obstacles);
    public ReadOnlySpan<BallEffector> Effectors => CollectionsMarshal.AsSpan(_effectors);

    internal IAudioService Audio { get; private set; }
    internal ReadOnlySpan<BallBehaviour> Balls => _spawner.Balls;

    void Construct(IInstantiator instantiator, IAudioService audio, IBattleCheatsService? cheats = null)
    {
        _cheats = cheats;
        _instantiator = instantiator;
        Audio = audio;
    }

    /// <param name="isTestMode">Leaves out the hiding and the shifting of values.</param>
    /// <param name="unitsContainer">Upgrades fly to the gates from its first hero.</param>
    public void Initialize(bool isTestMode, bool effectorsCanBeHidden, BallsSpawner spawner, UnitsContainer? unitsContainer = null)
    {
        (_spawner, _unitsContainer, _shownAt) = (spawner, unitsContainer, Clock.Time);
        // Sorted by the values from before the random ones are set, and not sorted again, so
        // Rebalance meets the gates in this order.
        var multipliers = GetComponentsInChildren<BallMultiplier>().OrderBy(gate => gate.GetValue()).ToList();
        foreach (var gate in multipliers)
        {
            // The pattern reads RandomValue once and sets that same number; below 1 the gate keeps
            // its value.
            if (gate.RandomValue is >= 1 and var value) gate.SetValue(value);
        }
        if (!isTestMode && effectorsCanBeHidden) HideRandomEffector();
        if (!isTestMode) Rebalance(multipliers.FindAll(gate => !gate.IsTutoChapter));
        // Has to come before the layout, which uses each piece's Side to find its place. Test mode
        // mirrors, too.
        if (World.Random.Value() > 0.5f) GetComponentsInChildren<IMirrorable>().ForEach(piece => piece.Mirror());
        GetComponentsInChildren<BoardPiece>().ForEach(LayOut);
    }

    public void ApplyWallsColorFromSkin(Color wallColor) => WallColor = wallColor;

    /// <summary>Sets up what depends on the hero, and ends when the last upgrade has reached its gate.</summary>
    public IEnumerator InitializeAndAnimateMultipliersCoroutine(bool spawnBonusMultiplier, int bonusMultiplierValue,
        int multiplierUpgradeStrength, int upgradedMultipliersCount, int upgradeAllByAmount, int ballsCount, bool isTestMode)
    {
        // Stands before the test mode exit, because the tolls need the ball count in either mode.
        GetComponentsInChildren<BallSubtractor>().ForEach(toll => toll.Initialize(ballsCount));
        if (isTestMode) yield break;
        if (_cheats is { AreBounceAndCollectCheatsEnabled: true } cheats)
        {
            if (cheats.IsBounceAndCollectTopx2MultiplierEnabled) (spawnBonusMultiplier, bonusMultiplierValue) = (true, CheatBonus);
            if (cheats.IsBounceAndCollectMultipliersBoostEnabled)
                (multiplierUpgradeStrength, upgradedMultipliersCount) = (CheatUpgradeStrength, CheatUpgradesCount);
        }
        // Added before the targets are gathered, so the bonus gate can be upgraded like the
        // others.
        if (spawnBonusMultiplier) AddBonusMultiplier(bonusMultiplierValue);
        yield return Wait.Seconds(AppearSeconds);

        var targets = GetComponentsInChildren<BallMultiplier>().FindAll(gate => !gate.StartHidden);
        // After the shuffle, taking the first few gives a random choice without repeats; asking
        // for 4 of 3 gates just takes all 3.
        World.Random.Shuffle(targets);
        var upgrades = new List<Routine>();
        foreach (var gate in targets.Take(upgradedMultipliersCount))
        {
            upgrades.Add(StartRoutine(AnimateMultiplierUpgradeCoroutine(gate, multiplierUpgradeStrength)));
            yield return Wait.Seconds(BetweenUpgrades);
        }
        for (var i = 0; i < upgradeAllByAmount; i++)
        {
            // Each round sends one more trail to each target, also to those upgraded above: with 2
            // rounds a gate gains two upgrades of strength 1.
            foreach (var gate in targets) upgrades.Add(StartRoutine(AnimateMultiplierUpgradeCoroutine(gate, 1)));
            yield return Wait.Seconds(BetweenUpgrades);
        }
        // The trails overlap, so all have to be done; with no upgrades the test holds at once.
        yield return Wait.Until(() => upgrades.TrueForAll(upgrade => upgrade.IsDone));
    }

    /// <summary>Lets the pieces shrink away, from top to bottom.</summary>
    public void Leave() => _leftAt = Clock.Time;

    internal float PresenceAt(float height)
    {
        // Pieces at the top start at once and those at the tub 0.22 seconds later, so the last one
        // is up after 0.22 + 0.18 = 0.4 seconds, which is AppearSeconds.
        var delay = Maths.InverseLerp(BoardField.RowsTop, BoardField.TubHeight, height) * (AppearSeconds - PopSeconds);
        var (up, down) = ((Clock.Time - _shownAt - delay) / PopSeconds, (Clock.Time - _leftAt - delay) / PopSeconds);
        if (up <= 0 || down >= 1) return 0;
        // Shrinking goes before growing and is even: 0.09 seconds in, half is left. The growing
        // curve swings a little past 1 before it settles.
        return down > 0 ? 1 - (float)down : up >= 1 ? 1 : Ease.EaseOutBack.Evaluate((float)up);
    }

    /// <summary>
    /// Needs the list in rising order and with at least one entry. With entries for 1, 5 and 10, a
    /// 7 gets the ramp of 5, and a 0 falls back to the first.
    /// </summary>
    internal string RampFor(int value) => (ColorsByValue.FindLast(color => color.Value <= value) ?? ColorsByValue[0]).Ramp;

    /// <summary>
    /// The caller sets its place with MoveTo, and has to keep the returned obstacle if it is to
    /// remove it later.
    /// </summary>
    internal Obstacle AddObstacle(float radius, float bounce)
    {
        _obstacles.Add(new Obstacle(radius, bounce));
        return _obstacles[^1];
    }

    internal void RemoveObstacle(Obstacle obstacle) => _obstacles.Remove(obstacle);

    internal void ApplyEffectors(BallBehaviour ball)
    {
        if (ball.IsHeld) return;
        foreach (var effector in Effectors)
        {
            if (ball.HasUsed(effector) || !effector.Catches(ball)) continue;
            // Noted before the effect runs, so the ball already carries the mark while the effect
            // works on it.
            ball.AddEffector(effector);
            effector.ApplyEffect(ball);
            // An effect can take the ball off the board, and the remaining effectors must not act
            // on it then.
            if (!ball.IsOnBoard) return;
        }
    }

    void LayOut(BoardPiece piece)
    {
        if (piece is BallEffector effector)
        {
            // A ulong has 64 bits and a shift by 64 wraps round to bit 0, so a 65th effector would
            // share the first one's mark.
            if (_effectors.Count == MostEffectors) throw new InvalidOperationException($"'{Object.Name}' has too many effectors.");
            effector.Bit = 1UL << _effectors.Count;
            _effectors.Add(effector);
        }
        piece.LayOut(this);
    }

    void AddBonusMultiplier(int value)
    {
        BonusMultiplier.Object.SetActive(true);
        BonusMultiplier.SetValue(value);

        // Just above the rows, however many share the height.
        BonusMultiplier.Row = 0.5f - 0.045f * EnvData.LevelRowsCount;
        // Needs Row to be set, since the layout turns it into a height. With 4 rows it is 0.32,
        // and (0.32 - 0.5) / 4 gives -0.045, the same share above the top for any number of rows.
        LayOut(BonusMultiplier);
    }

    void HideRandomEffector()
    {
        var candidates = GetComponentsInChildren<BallEffector>().FindAll(effector => effector.CanBeHidden);
        // Hides one effector at most, and none when no effector allows it.
        if (World.Random.Value() <= HideRandomEffectorProbability && candidates.Count > 0) World.Random.Pick(candidates).SetHidden(true);
    }

    // Rises and falls take turns, so the total changes little; once rises lead by two, small gates are left alone.
    void Rebalance(List<BallMultiplier> multipliers)
    {
        // The sum of the changes so far. For 2, 3, 5 and 6: the 2 is small and rises, say by 2,
        // for a lead of 2; the 3 falls to 2 and the 5 to 4, which brings the lead back to 0, so a
        // coin decides for the 6.
        var lead = 0;
        foreach (var gate in multipliers)
        {
            var isSmall = gate.GetValue() < SmallestLowered;
            if (lead >= 2 && isSmall) continue;
            var raises = (lead == 0 ? World.Random.Value() < 0.5f : lead < 0) || isSmall;
            var change = raises ? World.Random.Range(1, 3) : -1;
            lead += change;
            gate.SetValue(gate.GetValue() + change);
        }
    }

    IEnumerator AnimateMultiplierUpgradeCoroutine(BallMultiplier multiplier, int upgradeStrength)
    {
        // Without a hero the trail starts from the level's own position.
        var start = _unitsContainer?.PlayerUnits is [var hero, ..] ? hero.Transform.Position + new Vector2(0, 0.5f) : Transform.Position;
        var trail = _instantiator.Instantiate<SceneObject>(MultiplierUpgradeTrailPrefab, start, Object);
        // Target is worked out anew at each step, so the trail still meets a gate that moves.
        yield return World.Tweens.Over(UpgradeSeconds, share => trail.Transform.Position = Vector2.Lerp(start, Target(), share))
            .Eased(Ease.EaseInQuad).BoundTo(this);

        // The trail stays for another 0.25 seconds, but the gate is upgraded now and the routine
        // does not wait for it.
        World.Tweens.Call(UpgradeSeconds / 2, trail.Destroy).BoundTo(this);
        World.Effects.Play(_upgradeEffect, Target()).OnBoard();
        Audio.PlaySfx(_upgradeSound);
        multiplier.UpgradeAnimated(upgradeStrength);

        Vector2 Target() => Transform.ToWorld(multiplier.Center);
    }
}
