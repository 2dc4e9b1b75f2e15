using Brimvale.Engine.Drawing;

namespace Brimvale.Features.Battle.HeroKits.Suna;

/// <summary>A pulsing band of light between two points of the world, with a picture on each end.</summary>
public sealed class BeamVFXBehaviour : Component
{
    LineRenderer _line;
    Transform _beamStart;
    Transform _beamEnd;

    /// <summary>The widest that it gets, as a multiple of the line's own width.</summary>
    float _widthMultiplier = 1.5f;

    /// <summary>Swells a second.</summary>
    float _pulseSpeed = 1;

    float _originalWidth;
    float _age;

    public Vector2 StartPosition { get; private set; }

    public Vector2 EndPosition { get; private set; }

    public float BeamWidthScale { get; private set; } = 1;

    protected override void OnCreated() => (_originalWidth, _line.InWorldSpace) = (_line.Width, true);

    /// <summary>Shoots out from the one point until it touches the other.</summary>
    public void Reach(Vector2 from, Vector2 to, float seconds)
    {
        StartPosition = EndPosition = from;
        World.Tweens.To(() => EndPosition, end => EndPosition = end, to, seconds).Eased(Ease.Linear).BoundTo(this);
        UpdatePositions();
    }

    public void FadeOut(float seconds)
    {
        _beamStart.ScaleTo(0, seconds).Eased(Ease.EaseInOutSine);
        _beamEnd.ScaleTo(0, seconds).Eased(Ease.EaseInOutSine);
        World.Tweens.Between(1, 0, seconds, scale => BeamWidthScale = scale).Eased(Ease.EaseInOutSine).BoundTo(this);
    }

    protected override void OnLateUpdate()
    {
        _age += Clock.DeltaTime;
        UpdatePositions();
        var swell = MathF.Abs(MathF.Sin(_age * _pulseSpeed * MathF.PI));
        _line.Width = _originalWidth * float.Lerp(1, _widthMultiplier, swell) * BeamWidthScale;
    }

    void UpdatePositions()
    {
        _line.Points.Clear();
        _line.Points.Add(_beamStart.Position = StartPosition);
        _line.Points.Add(_beamEnd.Position = EndPosition);
    }
}
