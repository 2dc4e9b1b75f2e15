using System.Numerics;

namespace Brimvale.UI.Widgets;

/// <summary>Lets an element float up and down, as if it hung in the air.</summary>
public sealed class UIBobbing : Component
{
    float _height = 8;
    float _seconds = 2.6f;

    protected override void OnUpdate() =>
        Transform.LocalPosition = new Vector2(0, _height * MathF.Sin((float)(Clock.RealTime % _seconds) / _seconds * MathF.Tau));
}
