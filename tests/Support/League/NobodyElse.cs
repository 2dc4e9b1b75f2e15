using Brimvale.Common.Pantheon;
using Brimvale.Engine.Injection;

namespace Brimvale.Testing;

/// <summary>Answers the league's search in games without a server: nobody else is there, so the opponent is one's own build.</summary>
public sealed class NobodyElse : IPantheonBotSnapshotService
{
    public bool IsFetchInProgress => false;
    public bool HasSnapshot => CurrentSnapshot != null;

    /// <summary>Another opponent, once a test has set one.</summary>
    public IPantheonBotSnapshot? CurrentSnapshot { get; set; }

    /// <summary>For the <c>bind</c> of a <see cref="TestGame"/>.</summary>
    public static void Bind(Container services) => services.Bind<IPantheonBotSnapshotService>().To<NobodyElse>();

    public void FetchSnapshotForOpponentHero(
        string? opponentHeroDefinitionId, long targetScore, bool useNetPower, Action<EPantheonBotSnapshotFetchResult> onCompleted) =>
        onCompleted(EPantheonBotSnapshotFetchResult.Success);

    public void ClearSnapshot() => CurrentSnapshot = null;
}
