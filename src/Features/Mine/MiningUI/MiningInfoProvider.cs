using Brimvale.Common.Mining;
using Brimvale.Engine.Definitions;

namespace Brimvale.UI.Mining;

/// <summary>The drawings of blocks and of the dark over them. Each list has one for every <see cref="MiningConnectionType"/>.</summary>
public sealed class MiningInfoProvider : Definition
{
    List<string> _oneHPBlockVisualInfo = [], _twoHPBlockVisualInfo = [], reachabilityEffectVisualInfos = [];

    /// <summary>A hollow has none.</summary>
    public string? GetIcon(MiningBlockType blockType, MiningConnectionType connection) => blockType switch
    {
        MiningBlockType.OneHPBlock => _oneHPBlockVisualInfo[(int)connection],
        MiningBlockType.TwoHPBlock => _twoHPBlockVisualInfo[(int)connection],
        _ => null,
    };

    public string GetReachabilityIcon(MiningConnectionType connection) => reachabilityEffectVisualInfos[(int)connection];

    protected override void OnLoaded()
    {
        var shapes = Enum.GetValues<MiningConnectionType>().Length;
        if (_oneHPBlockVisualInfo.Count != shapes || _twoHPBlockVisualInfo.Count != shapes || reachabilityEffectVisualInfos.Count != shapes)
            throw new InvalidDataException($"Each list needs {shapes} drawings.");
    }
}
