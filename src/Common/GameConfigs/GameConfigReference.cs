using Brimvale.Engine.Definitions;

namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>A configuration written in the game's own data.</summary>
public sealed class GameConfigReference : Definition
{
    public GameConfig GameConfig = new();
}
