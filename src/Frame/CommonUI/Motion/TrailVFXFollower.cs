using System.Numerics;
using Brimvale.Engine.Effects;

namespace Brimvale.UI.Widgets;

/// <summary>Lets the particles on its object follow the object that they were put under, and die away when that is gone.</summary>
public sealed class TrailVFXFollower : Component
{
    const float LingerSeconds = 1;

    Transform? _target;
    Vector2 _positionOffset;
    float _rotationOffset;

    protected override void OnStarted()
    {
        (_target, _positionOffset, _rotationOffset) = (Transform.Parent, Transform.LocalPosition, Transform.LocalRotation);
        Object.SetParent(Object.Parent?.Parent, keepWorldPlace: true);
    }

    protected override void OnUpdate()
    {
        if (_target is { Object.IsDestroyed: false })
        {
            Transform.Position = _target.ToWorld(_positionOffset);
            Transform.Rotation = _target.Rotation + _rotationOffset;
            return;
        }

        Enabled = false;
        GetComponent<ParticleEmitter>()?.Stop();
        World.Tweens.Call(LingerSeconds, Object.Destroy).BoundTo(this);
    }
}
