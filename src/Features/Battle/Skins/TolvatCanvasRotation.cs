namespace Brimvale.Features.Battle.Skins;

/// <summary>Keeps a counter upright on a hand or a tub that turns.</summary>
public sealed class TolvatCanvasRotation : Component
{
    protected override void OnLateUpdate() => Transform.Rotation = 0;
}
