using Brimvale.Common.Campaign;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Engine.Drawing;

namespace Brimvale.Features.Battle.Board;

/// <summary>A piece that acts on a ball which falls into it, once for each ball until a bouncer sends that ball up again.</summary>
public abstract class BallEffector : BoardPiece
{
    protected const float BarHeight = 76;

    const float HalfHeight = 0.2f;
    const float FeedbackEvery = 0.1f;
    const float PunchSeconds = 0.12f;

    /// <summary>How much it swells at a touch.</summary>
    public float UIPunchScaleAmount = 0.08f;

    /// <summary>It shows a question mark until a ball touches it.</summary>
    public bool StartHidden;

    /// <summary>The level may pick it as the one to hide.</summary>
    public bool CanBeHidden;

    protected string _touchSound = "";
    protected string _touchEffect = "";
    protected string _barDrawing = "board-multiplier";

    Sprite? _hiddenBar;
    Vector2? _touchedAt;
    double _punchedAt = double.MinValue;
    float _punch;

    /// <summary>A ball has come in; nothing has been done to it yet.</summary>
    public event Action<BallBehaviour>? OnTriggered;

    public bool IsHiddenRuntime { get; private set; }

    /// <summary>Its mark in a ball's record of used effectors.</summary>
    internal ulong Bit { get; set; }

    protected IMainChapterInfoProvider? Chapters { get; private set; }

    /// <summary>From 1 at a touch to 0.</summary>
    protected float Excitement => Maths.Clamp01(1 - (float)(Clock.RealTime - _punchedAt) / PunchSeconds);

    /// <summary>What is written on it, if anything.</summary>
    protected virtual string? Label => null;

    protected Rect Bar => Rect.Around(Vector2.Zero, new Vector2(Width * Camera.PixelsPerUnit, BarHeight));

    void Initialize(GameConfig gameConfig, IMainChapterInfoProvider? mainChapterInfoProvider = null)
    {
        Chapters = mainChapterInfoProvider;
        var config = gameConfig.BallsLevelsConfig;
        if (!config.UseAdvancedPools) return;
        StartHidden = false;
        if (Chapters?.GetSelectedChapterLevel() < config.MinimumLevelForHiddenEffectors) CanBeHidden = false;
    }

    public void SetHidden(bool value) => StartHidden = IsHiddenRuntime = value;

    /// <summary>Whether a ball with its middle there is in it.</summary>
    public virtual bool Covers(Vector2 point) =>
        MathF.Abs(point.Y - Center.Y) < HalfHeight && MathF.Abs(point.X - Center.X) < (Width + BoardField.BallRadius) / 2;

    /// <summary>A rising ball passes through.</summary>
    public virtual bool Catches(BallBehaviour ball) => ball.Velocity.Y < 0 && Covers(ball.Position);

    public virtual void ApplyEffect(BallBehaviour ball)
    {
        OnTriggered?.Invoke(ball);
        IsHiddenRuntime = false;
        _touchedAt = ball.Position;
    }

    public void PunchUIScale(float punch) => (_punch, _punchedAt) = (punch, Clock.RealTime);

    protected override void OnCreated() => IsHiddenRuntime = StartHidden;

    // However many balls pass, it answers ten times a second.
    protected override void OnLateUpdate()
    {
        if (_touchedAt is not { } point || Clock.RealTime - _punchedAt < FeedbackEvery) return;
        _touchedAt = null;
        PunchUIScale(UIPunchScaleAmount);
        Audio.PlaySfx(_touchSound);
        if (_touchEffect != "") PlayEffect(_touchEffect, point);
    }

    protected sealed override void DrawPiece(Painter painter)
    {
        if (IsHiddenRuntime) DrawBar(painter, _hiddenBar ??= World.Art.Get(_barDrawing).Recoloured("iron"));
        else DrawEffector(painter);
    }

    protected abstract void DrawEffector(Painter painter);

    /// <summary>The swelling of the last touch, as a factor.</summary>
    protected float Swell => 1 + _punch * Excitement;

    /// <summary>A long bar swells by as many pixels as a short one, so that it stays inside the field.</summary>
    protected void DrawBar(Painter painter, Sprite sprite)
    {
        var bar = Bar.Grown(BarHeight * (Swell - 1) / 2);
        painter.DrawSliced(sprite, bar, Color.White);
        if (Excitement <= 0) return;
        painter.DrawSliced(sprite, bar.Grown(-BoardPaint.Outline), Color.White.WithAlpha(0.35f * Excitement), Look.White);
    }

    internal void DrawLabel(Painter painter)
    {
        if ((IsHiddenRuntime ? "?" : Label) is not { } label || !TryPlace(painter)) return;
        painter.Apply(Matrix3x2.CreateScale(Swell * Swell));
        BoardPaint.Label(painter, World.Fonts.Display, label, 48, Vector2.Zero);
    }
}
