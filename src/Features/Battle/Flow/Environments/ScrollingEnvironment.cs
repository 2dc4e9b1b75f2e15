using Brimvale.Engine.Drawing;
using Brimvale.Engine.Effects;
using Brimvale.Features.Battle.Lanes;

namespace Brimvale.Features.Battle.Flow;

/// <summary>A chapter's scenery and weather. Its layers follow the camera by themselves; it steps back while the board is played.</summary>
public sealed class ScrollingEnvironment : Component
{
    Scenery _scenery;

    /// <summary>Holds the weather, and stays in front of the camera.</summary>
    Transform _skin;

    /// <summary>Multiplies the scenery while the board is played.</summary>
    Color _boardShade = Color.White;

    float _transitionTime = 0.4f;

    InGameEventsContainer _events;
    Lane? _lane;
    List<ParticleEmitter> _weather;
    Color _tint;

    /// <summary>On the line where units stand.</summary>
    public Transform GroundPoint => Transform;

    void Construct(InGameEventsContainer events, Lane? lane = null) => (_events, _lane) = (events, lane);

    public void ChangeVisibility(bool visible) => Object.SetActive(visible);

    protected override void OnCreated()
    {
        _tint = _scenery.Tint;
        _weather = GetComponentsInChildren<ParticleEmitter>();
        _events.OnTransitionToBallsLevel += GoToBallsLevel;
        _events.OnTransitionFromBallsLevel += BackFromBallsLevel;
    }

    protected override void OnDestroyed()
    {
        _events.OnTransitionToBallsLevel -= GoToBallsLevel;
        _events.OnTransitionFromBallsLevel -= BackFromBallsLevel;
    }

    protected override void OnLateUpdate()
    {
        _skin.Position = _skin.Position with { X = World.Camera.Position.X };
        if (_lane != null) (_scenery.LowerEdge, _scenery.UpperEdge) = (_lane.LowerEdge, _lane.UpperEdge);
    }

    void GoToBallsLevel()
    {
        foreach (var emitter in _weather) emitter.Stop();
        TintTo(_tint * _boardShade);
    }

    void BackFromBallsLevel()
    {
        foreach (var emitter in _weather) emitter.Play();
        TintTo(_tint);
    }

    void TintTo(Color tint)
    {
        World.Tweens.Kill(this);
        World.Tweens.To(() => _scenery.Tint, value => _scenery.Tint = value, tint, _transitionTime).BoundTo(this);
    }
}
