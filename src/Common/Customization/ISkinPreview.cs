using Brimvale.Engine.Drawing;

namespace Brimvale.Common.Customization;

/// <summary>A small board that plays by itself, seen only through its camera.</summary>
public interface ISkinPreview
{
    PictureCamera Camera { get; }

    /// <summary>Starts anew in this skin.</summary>
    void ShowSkin(IBallsSkinDefinition skinDefinition);
}
