using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>Tints every image on and below its object, once.</summary>
public sealed class ColorAllChildrenImageOnStart : Component
{
    Color _color = Color.White;

    protected override void OnStarted()
    {
        foreach (var image in GetComponentsInChildren<Image>()) image.Color = _color;
    }
}
