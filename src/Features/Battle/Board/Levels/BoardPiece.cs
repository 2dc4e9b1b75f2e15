using Brimvale.Common.Audio;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Effects;

namespace Brimvale.Features.Battle.Board;

/// <summary>What changes sides when its level is mirrored.</summary>
public interface IMirrorable
{
    void Mirror();
}

/// <summary>Something that stands on a level's grid. It moves in physics steps and is drawn between them.</summary>
public abstract class BoardPiece : Drawable, IMirrorable
{
    public float Row = 1;
    public Extent Columns = new(3, 3);
    public bool AllowMirror = true;

    Vector2 _previousCenter;
    Effect? _lastEffect;

    protected BoardPiece() => Layer = SortingLayer.Board;

    /// <summary>Its middle on the board.</summary>
    public Vector2 Center { get; set; }

    public float Width { get; set; }

    /// <summary>1 as it was written, -1 when mirrored.</summary>
    public int Side { get; private set; } = 1;

    /// <summary>Null until the level is laid out.</summary>
    public BallsLevel Level { get; private set; }

    protected IAudioService Audio => Level.Audio;

    /// <summary>How far it has popped up, from 0 to 1.</summary>
    protected float Presence => Level.PresenceAt(Center.Y);

    public void Mirror()
    {
        if (AllowMirror) Side = -Side;
    }

    internal void LayOut(BallsLevel level)
    {
        Level = level;
        Center = PointAt(Columns.Middle, Row);
        Width = level.EnvData.GetEffectorWidth(Columns.Count);
        OnLaidOut();
        GetComponent<PieceMotion>()?.Begin(this);
        _previousCenter = Center;
        Advance(0);
    }

    protected Vector2 PointAt(float column, float row) => Level.EnvData.PointAt(column, row) * new Vector2(Side, 1);

    /// <summary>The place to add obstacles to the level.</summary>
    protected virtual void OnLaidOut() { }

    /// <summary>Moves on, and puts its obstacles where it now is.</summary>
    protected virtual void Advance(float seconds) { }

    /// <summary>Draws in pixels around its middle.</summary>
    protected abstract void DrawPiece(Painter painter);

    protected void PlayEffect(string recipe, Vector2 point) =>
        _lastEffect = World.Effects.Repeat(_lastEffect, recipe, Transform.ToWorld(point)).OnBoard();

    protected sealed override void OnPhysicsStep()
    {
        if (Level == null) return;
        _previousCenter = Center;
        Advance(Clock.PhysicsStepSeconds);
    }

    protected sealed override void Draw(Painter painter)
    {
        if (TryPlace(painter)) DrawPiece(painter);
    }

    /// <summary>Moves the painter to its middle; false while it is not to be seen.</summary>
    protected bool TryPlace(Painter painter)
    {
        if (Level == null || Presence <= 0 || !IsActiveAndEnabled) return false;
        var at = BoardPaint.Pixels(Vector2.Lerp(_previousCenter, Center, Clock.PhysicsBlend));
        painter.Apply(Matrix3x2.CreateScale(Presence) * Matrix3x2.CreateTranslation(at));
        return true;
    }
}
