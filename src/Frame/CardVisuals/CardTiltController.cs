using System.Numerics;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Cards;

/// <summary>While enabled, tips a card towards the pointer that is over it. Its picture floats above it, and a light crosses it.</summary>
public sealed class CardTiltController : Component
{
    const float Flat = 0.002f;

    /// <summary>Shortened along the tilt; its only child turns back what that takes.</summary>
    Box _container;

    SceneObject? _floating;
    CardUpgradePackShineProgressController? _shine;

    /// <summary>The largest tilt on each axis, in degrees.</summary>
    float _tiltAmount = 20;

    /// <summary>How fast it follows, for each second.</summary>
    float _smooth = 10;

    /// <summary>How far above the card the picture floats.</summary>
    float _floatHeight = 44;

    /// <summary>From -1 to 1 on each axis.</summary>
    public Vector2 Tilt { get; private set; }

    protected override void OnDisabled() => Show(Vector2.Zero);

    protected override void OnUpdate()
    {
        var card = GetComponent<Box>()!;
        var pointer = card.FromScreen(World.Input.PointerPosition);
        var wanted = card.Rect.Contains(pointer) ? (pointer - card.Rect.Center) / (card.Rect.Size / 2) : Vector2.Zero;
        if (wanted == Tilt) return;
        var next = Vector2.Lerp(Tilt, wanted, Maths.Clamp01(Clock.RealDeltaTime * _smooth));
        Show(Vector2.Distance(next, wanted) < Flat ? wanted : next);
    }

    void Show(Vector2 tilt)
    {
        Tilt = tilt;
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(_tiltAmount * tilt.Length()));
        var direction = float.RadiansToDegrees(MathF.Atan2(tilt.Y, tilt.X));
        (_container.Transform.LocalRotation, _container.Transform.LocalScale) = (direction, new Vector2(cos, 1));
        _container.Object.Children[0].Transform.LocalRotation = -direction;
        _floating?.Transform.LocalPosition = tilt.Normalized() * sin * _floatHeight;
        _shine?.ShineProgressValue = 0.5f + (tilt.X + tilt.Y) / 4;
        _shine?.Strength = Maths.Clamp01(3 * tilt.Length());
    }
}
