namespace Brimvale.Common.Server;

/// <summary>What the player has just done and the server should hear of before the game closes. Each feature binds its own.</summary>
public interface IReportToServer
{
    /// <summary>It has been sent, and the answer is under way.</summary>
    bool AwaitsAnswer { get; }
}
