using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;
using Brimvale.Features.Battle.Skins;

namespace Brimvale.Features.Battle.Board;

/// <summary>The hand over the board: slides in, follows the pointer with or without a press, and slides out when it is empty.</summary>
public sealed class BallsHand : Component
{
    const float AwayX = -6.5f;
    const float HideSeconds = 0.6f;
    const float TiltSeconds = 0.08f;
    const float HintDelay = 1.2f;

    /// <summary>How far it may go to either side of the middle, in units.</summary>
    public float MovementRange = 3.11f;

    BallsLevelTopTolvatSkinSetter SpawnerSkinSetter;

    /// <summary>Tells a player who hesitates what to do.</summary>
    CanvasGroup _hint;

    GameConfig _gameConfig;
    Vector2 _lastPointer;
    double _shownAt;
    float _presence;
    int _shownCount = -1;
    bool _follows;

    /// <summary>Where balls are let go.</summary>
    public float X { get; private set; }

    /// <summary>What its counter shows.</summary>
    public int Count { get; set; }

    /// <summary>Whether the board waits for the press that lets the balls go.</summary>
    public bool IsWaiting { get; set; }

    ABallsSpawnerSkin Skin => SpawnerSkinSetter.SpawnerSkin;

    void Initialize(GameConfig gameConfig) => _gameConfig = gameConfig;

    public void Show()
    {
        (_follows, _shownAt, _lastPointer) = (true, Clock.Time, World.Input.PointerPosition);
        if (_lastPointer != Vector2.Zero) Follow();
        Skin.Object.SetActive(true);
        Skin.UseABVisuals(_gameConfig.BounceAndCollect2DConfig.AreVisualChangesEnabled);
        Skin.Openness = 0;
        Slide(1, _gameConfig.GameSpeedUpConfig.SpeedUpSmallDelaysAndSpeed ? 0.15f : 0.2f);
    }

    public void Hide()
    {
        _follows = false;
        Slide(0, HideSeconds).Eased(Ease.EaseInCubic).OnComplete(() => Skin.Object.SetActive(false));
    }

    /// <summary>Opens the fingers over the place that was pressed.</summary>
    public Tween Tilt() => World.Tweens.Between(0, 1, TiltSeconds, share => Skin.Openness = share).BoundTo(Skin);

    public void AnimateBallSpawned() => Skin.OnBallSpawned();

    protected override void OnLateUpdate()
    {
        if (!Skin.Object.ActiveSelf) return;
        if (_follows && Clock.TimeScale > 0 && World.Input.PointerPosition != _lastPointer) Follow();
        if (Count != _shownCount) Skin.ShowBallsCount(_shownCount = Count);
        Skin.HoldsBall = Count > 0;
        Skin.StandAt(float.Lerp(AwayX, X, _presence) * Camera.PixelsPerUnit);
        _hint.Alpha = Maths.MoveTowards(_hint.Alpha, IsWaiting && Clock.Time > _shownAt + HintDelay ? 1 : 0, 5 * Clock.DeltaTime);
    }

    void Follow()
    {
        _lastPointer = World.Input.PointerPosition;
        X = Math.Clamp(Transform.ToLocal(World.Camera.ScreenToWorld(_lastPointer)).X, -MovementRange, MovementRange);
    }

    Tween Slide(float presence, float seconds)
    {
        World.Tweens.Kill(this);
        return World.Tweens.To(() => _presence, value => _presence = value, presence, seconds).BoundTo(this);
    }
}
