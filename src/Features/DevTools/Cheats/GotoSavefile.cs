using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Cheats;

/// <summary>A prepared save, offered under the number of the chapter at which it stands.</summary>
public sealed class GotoSavefile : Definition
{
    public int Chapter;
    public string Json = "";
}
