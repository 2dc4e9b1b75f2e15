/*
 * Plays the collecting of dropped balls once the battle service announces it. A routine copies the
 * board's list of balls, slides the hand in, launches one interface ball for each, and waits until
 * none is flying before it hides the hand and tells the board. The count kept here only feeds the
 * number shown on the hand. Subscriptions last as long as the component is enabled.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Common.Campaign;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Haptics;
using Brimvale.Features.Battle.Skins;
using Brimvale.Features.Pooling;

namespace Brimvale.Features.Battle.Board;

/// <summary>
/// After a fight, slides the hand into the interface and flies the dropped balls into it. They have been counted already.
/// </summary>
public sealed class CollectTolvatPresenter : Component
{
    const float ARC_HEIGHT_HORIZONTAL_FACTOR = 0.78f;
    const float ARC_HEIGHT_OFFSET_MAX = 130;
    const float ARC_MID_X_LERP_MIN = 0.72f;
    const float ARC_MID_X_LERP_MAX = 0.88f;
    const float BALL_MOVE_EASE_POWER = 1.5f;
    const float MOVE_SPEED = 1600;
    const float DURATION_MIN = 0.25f;
    const float DURATION_MAX = 0.5f;
    const float TOLVAT_SLIDE_DURATION = 0.2f;
    const float TOLVAT_ACTIVE_X = -120;
    const float TOLVAT_HIDDEN_X = -780;
    const float TOLVAT_BUMP_PUNCH_SCALE = 0.1f;
    const float DELAY_BEFORE_HIDE_TOLVAT = 0.2f;

    BallsLevelTopTolvatSkinSetter _tolvatSkinSetter;
    Template _uiBallPrefab;
    SceneObject _uiBallsContainer;
    string _ballCollectAudio;

    // Only for the eye, so it must not draw from the battle's chance.
    readonly IRandom _dice = new SeededRandom(1);
    BallsGameplayBehaviour _board;
    IMainChaptersBattleService _battleService;
    IAudioService _audioService;
    IHapticService _hapticService;
    GameConfig _gameConfig;
    FastPool<UIBall> _uiBallsPool;
    int _collectedCount;
    int _flying;
    /// <summary>
    /// Outlives each slide, so a new one starts from wherever the hand stands.
    /// </summary>
    float _x = TOLVAT_HIDDEN_X;

    ABallsSpawnerSkin Tolvat => _tolvatSkinSetter.SpawnerSkin;

    /// <summary>Multiplies every wait.</summary>
    float Patience => _gameConfig.GameSpeedUpConfig.SpeedUpSmallDelaysAndSpeed ? 0.5f : 1;

    void Construct(BallsGameplayBehaviour board, IMainChaptersBattleService battleService, IAudioService audioService,
        IHapticService hapticService, GameConfig gameConfig, IInstantiator instantiator)
    {
        (_board, _battleService, _gameConfig) = (board, battleService, gameConfig);
        (_audioService, _hapticService) = (audioService, hapticService);
        _uiBallsPool = new FastPool<UIBall>(instantiator, _uiBallPrefab);
    }

    /// <summary>Two stretches that each start fast and slow down; they meet at <paramref name="targetSlowDown"/>.</summary>
    public static float BallMoveEase(float time, float duration, float targetSlowDown)
    {
        // With duration 1 and targetSlowDown 0.5, time 0.25 is halfway through the first stretch:
        // 1 - 0.5^1.5 is about 0.65, which gives about 0.32.
        var share = Maths.Clamp01(time / duration);
        var (from, to) = share < targetSlowDown ? (0, targetSlowDown) : (targetSlowDown, 1f);
        return float.Lerp(from, to, 1 - MathF.Pow(1 - Maths.InverseLerp(from, to, share), BALL_MOVE_EASE_POWER));
    }

    public static Vector2 QuadraticBezier(Vector2 p0, Vector2 p1, Vector2 p2, float t) =>
        Vector2.Lerp(Vector2.Lerp(p0, p1, t), Vector2.Lerp(p1, p2, t), t);

    protected override void OnEnabled()
    {
        _board.HasCollectDisplay = true;
        _battleService.OnIsCollectingBallsChanged += OnIsCollectingBallsChanged;
        _battleService.OnCollectBallsStartedWithCount += OnCollectBallsStartedWithCount;
    }

    protected override void OnDisabled()
    {
        _board.HasCollectDisplay = false;
        _battleService.OnIsCollectingBallsChanged -= OnIsCollectingBallsChanged;
        _battleService.OnCollectBallsStartedWithCount -= OnCollectBallsStartedWithCount;
    }

    void OnIsCollectingBallsChanged(bool isCollecting)
    {
        if (!isCollecting) HideTolvat();
    }

    void OnCollectBallsStartedWithCount(int count, ScreenPoint[]? screenPositions, int baseCount)
    {
        // Set before the routine starts, since ShowTolvat writes this number on the hand. The
        // number of flights comes from the board's list, not from count.
        _collectedCount = baseCount;
        if (count > 0) StartRoutine(SpawnAndAnimateBallsCoroutine());
    }

    IEnumerator SpawnAndAnimateBallsCoroutine()
    {
        // A copy, because Fly gives balls back to the board while this loop is spread over many
        // frames.
        var balls = _board.GetExperienceBalls().ToArray();
        ShowTolvat();
        yield return Wait.Seconds(0.32f * Patience);
        foreach (var ball in balls)
        {
            Fly(ball);
            yield return Wait.Seconds(0.05f * Patience);
        }
        while (_flying > 0) yield return null;
        // This pause and the hand's slides keep their length whatever Patience is.
        yield return Wait.Seconds(DELAY_BEFORE_HIDE_TOLVAT);
        yield return HideTolvat();
        _board.NotifyCollectInUIComplete();
    }

    void ShowTolvat()
    {
        Tolvat.Object.SetActive(true);
        Tolvat.UseABVisuals(_gameConfig.BounceAndCollect2DConfig.AreVisualChangesEnabled);
        Tolvat.ShowBallsCount(_collectedCount);
        Tolvat.StandAt(_x);
        Slide(TOLVAT_ACTIVE_X).Eased(Ease.EaseOutBack);
    }

    Tween HideTolvat() => Slide(TOLVAT_HIDDEN_X).Eased(Ease.EaseInCubic).OnComplete(() => Tolvat.Object.SetActive(false));

    Tween Slide(float x)
    {
        // Ends the slide under way, so that showing and hiding never both move the hand.
        World.Tweens.Kill(this);
        return World.Tweens.To(() => _x, value => Tolvat.StandAt(_x = value), x, TOLVAT_SLIDE_DURATION).BoundTo(this);
    }

    void Fly(ExperienceBallBehaviour dropped)
    {
        var start = World.Camera.WorldToScreen(dropped.Transform.Position);
        var slot = Tolvat.GetBallReceiverSlot()?.Transform ?? Tolvat.Transform;
        var ball = _uiBallsPool.Get(_uiBallsContainer);
        // Brings the layout up to date before the ball is placed and the slot's position is read
        // below.
        World.Interface.UpdateLayout();
        ball.Show(dropped.Drawing, start);

        // The hand's number leaves out the race's balls, here as on the board.
        var counts = !dropped.IsTolvatRaceBall;
        // Everything needed from the dropped ball, its place, drawing and race mark, is read
        // before this hands it back.
        _board.ReleaseExperienceBall(dropped);

        var target = slot.Position;
        // The top of the arc lies 72 to 88 percent of the way across. Its rise is 78 pixels for a
        // distance of 100, and stops growing at 130.
        var middle = new Vector2(
            float.Lerp(start.X, target.X, _dice.Range(ARC_MID_X_LERP_MIN, ARC_MID_X_LERP_MAX)),
            start.Y - MathF.Min(ARC_HEIGHT_HORIZONTAL_FACTOR * MathF.Abs(target.X - start.X), ARC_HEIGHT_OFFSET_MAX));
        // A quadratic curve at half its parameter is a quarter of each end plus half the control
        // point; solving for that puts the curve through middle.
        var (control, fall) = (2 * middle - (start + target) / 2, Vector2.Distance(middle, target));
        // At least 1, so that the division by way below holds when start and target coincide.
        var way = MathF.Max(1, Vector2.Distance(start, middle) + fall);
        _flying++;
        // A way of 600 pixels takes 0.375 seconds; at half patience 0.1875 is raised to the
        // minimum of 0.25.
        World.Tweens.Over(Math.Clamp(way / MOVE_SPEED * Patience, DURATION_MIN, DURATION_MAX), Move)
            .Eased(Ease.Linear).BoundTo(ball).OnComplete(() => Arrive(ball, counts));

        // Reads the slot afresh at each step, because the hand may still be moving; start and
        // control stay fixed.
        void Move(float share) => ball.MoveTo(QuadraticBezier(start, control, slot.Position, BallMoveEase(share, 1, fall / way)));
    }

    void Arrive(UIBall ball, bool counts)
    {
        // The routine waits for this to reach zero, so each launched ball must arrive here once.
        _flying--;
        _uiBallsPool.Release(ball);
        _hapticService.Vibrate(EHapticPreset.LightImpact);
        _audioService.PlaySfx(_ballCollectAudio);
        Tolvat.OnBallSpawned();
        if (counts) Tolvat.ShowBallsCount(++_collectedCount);
        // Finishes the previous bump first, so that quick arrivals do not punch from a
        // half-swollen scale.
        Tolvat.Transform.KillTweens(complete: true);
        Tolvat.Transform.PunchScale(new Vector2(TOLVAT_BUMP_PUNCH_SCALE), 0.2f * Patience, vibrato: 1);
    }
}
