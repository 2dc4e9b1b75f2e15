using Brimvale.Engine.Drawing;

namespace Brimvale.Features.Battle.Flow;

/// <summary>A wavering line between two units, which thickens and fades in a moment.</summary>
public sealed class ReturnDamageVFX : Component
{
    const int Subdivision = 5;

    LineRenderer _line;
    float _duration = 0.25f;
    float _startWidth = 0.2f;
    Curve _widthOverLifetime;
    Curve _alphaCurve;

    /// <summary>Along the line from 0 to 1: how far a point may leave the straight way.</summary>
    Curve _randomCurve;

    int _controlPointsCount = 6;

    /// <summary>The widest swing, as a share of the line's length.</summary>
    float _noisePower = 0.3f;

    float _noiseSpeed = 1;

    readonly List<Vector2> _controlPoints = [];

    public void Play(Transform source, Transform target, Vector2 offset)
    {
        // A destroyed object's transform keeps its last place, so the line outlives those whom it joins.
        Show(0);
        World.Tweens.Over(_duration, Show).Eased(Ease.Linear).BoundTo(this).OnComplete(Object.Destroy);

        void Show(float time) => Shape(source.Position + offset, target.Position + offset, time);
    }

    void Shape(Vector2 from, Vector2 to, float time)
    {
        var sideways = new Vector2(from.Y - to.Y, to.X - from.X) * _noisePower * time;
        _controlPoints.Clear();
        for (var i = 0; i < _controlPointsCount; i++)
        {
            var share = i / (_controlPointsCount - 1f);
            _controlPoints.Add(Vector2.Lerp(from, to, share) + sideways * Noise(i, time) * Maths.Clamp01(_randomCurve.Evaluate(share)));
        }

        CatmullRomSpline.Smooth(_controlPoints, _line.Points, Subdivision, loop: false);
        _line.Width = _startWidth * _widthOverLifetime.Evaluate(time);
        var alpha = _alphaCurve.Evaluate(time);
        (_line.Color, _line.EndColor) = (_line.Color.WithAlpha(alpha), _line.EndColor?.WithAlpha(alpha));
    }

    // From -0.5 to 0.5, smooth in time and different for each line, without taking from the rules' source of chance.
    float Noise(int point, float time) => MathF.Sin(Object.Id * 1.7f + point * 2.4f + time * _noiseSpeed * MathF.Tau) / 2;
}
