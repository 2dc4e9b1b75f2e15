using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>Writes the game's version into a text.</summary>
public sealed class GameVersionText : Component
{
    Text _text;

    protected override void OnStarted() => _text.Value = NumberFormatter.Monospace(World.Application.Version, monospace: true);
}
