/*
 * Answers GetUtcNow with one fixed time; timers still run as usual.
 */
namespace Brimvale.GameServer.Tests;

sealed class StoppedClock(DateTimeOffset now) : TimeProvider
{
    public override DateTimeOffset GetUtcNow() => now;
}
