namespace Brimvale.UI.PlayerLevel;

/// <summary>A level's place on the way upwards.</summary>
public sealed class UIPlayerPowerDot : Component
{
    public SceneObject CompleteVisual;
}
