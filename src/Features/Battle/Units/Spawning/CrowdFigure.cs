using Brimvale.Engine.Animation;

namespace Brimvale.Features.Battle.Units;

/// <summary>Keeps its object at the size that the crowd on the field allows. Nothing else may scale that object.</summary>
public sealed class CrowdFigure : Component
{
    /// <summary>A bar shrinks less than the body under it, so that it can still be read.</summary>
    bool _isBar;

    CrowdStage _stage;
    Character? _character;
    Vector2 _fullScale;

    void Construct(CrowdStage stage) => _stage = stage;

    protected override void OnCreated()
    {
        _fullScale = Transform.LocalScale;
        _character = GetComponentInChildren<Character>(includeInactive: true);
        _stage.OnScaleChanged += Follow;
        Follow();
    }

    protected override void OnDestroyed() => _stage.OnScaleChanged -= Follow;

    void Follow()
    {
        Transform.LocalScale = _fullScale * (_isBar ? CrowdStage.BarScaleAt(_stage.Scale) : _stage.Scale);
        _character?.EffectScale = _stage.Scale;
    }
}
