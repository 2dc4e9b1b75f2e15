/*
 * Tests how guild contributions are queued, merged, sent and repeated, with a simulated world in
 * place of real time. NewQueue connects a queue to three things the tests share: the saved
 * requests, a log of what was sent and when, and the answer to give. Tests change _isAnswered to
 * play a slow, silent or failing server.
 */
using Brimvale.Common.Guild;
using Brimvale.Engine;
using Brimvale.Features.Guilds;

namespace Brimvale.Guilds.Tests;

public sealed class ContributionQueueTests
{
    readonly World _world = new(new MemoryLog(), seed: 1);
    /// <summary>
    /// Handed to each queue by NewQueue, so a second queue finds what the first left unsent, as
    /// after a restart.
    /// </summary>
    readonly List<ContributionRequest> _saved = [];
    readonly List<(double Second, ContributionRequest Deed)> _sent = [];
    Func<Task<bool>> _isAnswered = () => Task.FromResult(true);

    [Fact]
    public void WhatWaitsForTheSameGoalGoesTogether()
    {
        var line = new TaskCompletionSource<bool>();
        _isAnswered = () => line.Task;
        var queue = NewQueue();
        queue.Add("guild", GuildTriggerType.CollectBalls, 1);
        queue.Add("guild", GuildTriggerType.KillEnemy, 5);
        queue.Add("guild", GuildTriggerType.CollectBalls, 2);
        queue.Add("guild", GuildTriggerType.KillEnemy, 3);
        queue.Add("guild", GuildTriggerType.KillEnemy, 2);
        // The first deed is already on its way and takes nothing more in, so the later 2 balls
        // stay apart. The enemies still waiting add up: 5 + 3 + 2 = 10.
        line.SetResult(true);
        _world.Run(1);

        Assert.Equal([(GuildTriggerType.CollectBalls, 1), (GuildTriggerType.KillEnemy, 10), (GuildTriggerType.CollectBalls, 2)],
            _sent.Select(each => (each.Deed.TriggerType, each.Deed.Amount)));
        Assert.Equal(3, _sent.Select(each => each.Deed.Key).Distinct().Count());
        Assert.Empty(_saved);
    }

    [Fact]
    public void WithoutAnAnswerItIsSentWithTheSameKeyUntilThereIsOneAlsoByTheNextRun()
    {
        _isAnswered = () => Task.FromResult(false);
        NewQueue().Add("guild", GuildTriggerType.CollectBalls, 1);
        _world.Run(100);
        // The pauses double from 1 to 32 seconds and then stay there: 63 + 32 = 95, and the next
        // would fall at 127.
        Assert.Equal([0, 1, 3, 7, 15, 31, 63, 95], _sent.Select(each => (int)Math.Round(each.Second)));

        _isAnswered = () => Task.FromResult(true);
        NewQueue().Start();
        Assert.Single(_sent.Select(each => each.Deed).Distinct());
        Assert.Empty(_saved);
    }

    [Fact]
    public void AFaultOfTheGameKeepsNothingElseFromBeingSent()
    {
        // Throws before there is a task at all, inside Add itself.
        _isAnswered = () => throw new InvalidOperationException();
        var queue = NewQueue();
        queue.Add("guild", GuildTriggerType.CollectBalls, 1);
        _isAnswered = () => Task.FromResult(true);
        queue.Add("guild", GuildTriggerType.KillEnemy, 1);
        Assert.Equal([GuildTriggerType.CollectBalls, GuildTriggerType.KillEnemy], _sent.Select(each => each.Deed.TriggerType));
    }

    ContributionQueue NewQueue() => new(_world.Scheduler, () => _saved, () => { }, deed =>
    {
        _sent.Add((_world.Clock.RealTime, deed));
        return _isAnswered();
    });
}
