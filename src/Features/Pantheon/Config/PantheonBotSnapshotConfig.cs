using Brimvale.Common.Pantheon;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Pantheon;

/// <summary>How an opponent is chosen among other players.</summary>
public sealed class PantheonBotSnapshotConfig : Definition
{
    /// <summary>Of several players of the season, the one with the fewest troops that everybody has.</summary>
    bool _barracksDiversityEnabled;

    int _barracksDiversityCandidatesLimit = 10;

    /// <summary>The troops that everybody has.</summary>
    List<PantheonUnitDefinition> _defaultUnitDefinitions = [];

    /// <summary>Of several players with as many blue stars, the one whose power is nearest.</summary>
    bool _matchByEffectivePower;

    int _powerMatchCandidatePoolSize = 10;
    bool _debugLogsEnabled;

    public bool BarracksDiversityEnabled => _barracksDiversityEnabled;
    public int BarracksDiversityCandidatesLimit => _barracksDiversityCandidatesLimit;
    public IReadOnlyList<IPantheonUnitDefinition> DefaultUnitDefinitions => _defaultUnitDefinitions;
    public bool MatchByEffectivePower => _matchByEffectivePower;
    public int PowerMatchCandidatePoolSize => _powerMatchCandidatePoolSize;
    public bool DebugLogsEnabled => _debugLogsEnabled;
}
