using Brimvale.Engine.Animation;

namespace Brimvale.Features.Battle.HeroKits.Eiva;

/// <summary>Carries a wisp round its path. Its place depends on game time alone, because it aims at whoever is nearest to it.</summary>
public sealed class WispMovementBehaviour : Component
{
    const float SwingHeight = 0.1f;
    const float SwingSeconds = 1.5f;

    /// <summary>It bobs; the wisp's own place does not.</summary>
    Transform _body;

    Character _character;
    float _roundsPerSecond = 0.3f;

    /// <summary>Its place in the order of drawing while it is behind Eiva.</summary>
    int _defaultSortOrder = -1;

    int _overlaySortOrder = 1;

    EivaPathBuilder? _path;
    float _startPercentage;
    double _startTime;
    bool _isFlipped;

    public void Initialize(EivaPathBuilder path, float startPercentage, UnitType unitType)
    {
        (_path, _startPercentage, _startTime) = (path, startPercentage, Clock.Time);
        _isFlipped = path.FlipRotation != (unitType == UnitType.Enemy);
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        if (_path == null) return;

        var age = Clock.Time - _startTime;
        var percentage = (float)((_startPercentage + age * _roundsPerSecond) % 1);
        Transform.Position = _path.GetPointOnPath(percentage);
        _body.LocalPosition = new Vector2(0, SwingHeight / 2 * (float)Math.Sin(Math.Tau * (age / SwingSeconds + 3 * _startPercentage)));
        ChangeSortOrderAndDirection(_path.IsWispBehindHero(percentage));
    }

    void ChangeSortOrderAndDirection(bool isBehind)
    {
        _character.Order = isBehind ? _defaultSortOrder : _overlaySortOrder;
        _character.Facing = isBehind == _isFlipped ? 1 : -1;
    }
}
