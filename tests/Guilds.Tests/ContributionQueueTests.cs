using Brimvale.Common.Guild;
using Brimvale.Engine;
using Brimvale.Features.Guilds;

namespace Brimvale.Guilds.Tests;

public sealed class ContributionQueueTests
{
    readonly World _world = new(new MemoryLog(), seed: 1);
    readonly List<(double Second, string Goal, long Amount)> _sent = [];
    Func<Task<ContributeOutcome>> _answer = () => Task.FromResult(ContributeOutcome.Success);

    [Fact]
    public void WhatWaitsForTheSameGoalGoesTogether()
    {
        var line = new TaskCompletionSource<ContributeOutcome>();
        _answer = () => line.Task;
        var queue = NewQueue();
        Add(queue, "balls", 1);
        Add(queue, "enemies", 5);
        Add(queue, "balls", 2);
        Add(queue, "enemies", 3);
        Add(queue, "enemies", 2);
        line.SetResult(ContributeOutcome.Success);
        _world.Run(1);

        Assert.Equal([("balls", 1), ("enemies", 10), ("balls", 2)], _sent.Select(each => (each.Goal, each.Amount)));
    }

    [Fact]
    public void WithoutAnAnswerItIsTriedFiveTimesAndTheNextStillGoes()
    {
        _answer = () => Task.FromResult(_sent[^1].Goal == "balls" ? ContributeOutcome.TransportFailure : ContributeOutcome.Success);
        var queue = NewQueue();
        Add(queue, "balls", 1);
        Add(queue, "enemies", 1);
        _world.Run(20);

        Assert.Equal([0, 1, 3, 7, 15, 15], _sent.Select(each => (int)Math.Round(each.Second)));
        Assert.Equal("enemies", _sent[^1].Goal);
    }

    static void Add(ContributionQueue queue, string goal, long amount) =>
        queue.Add(new ContributionRequest("guild", "week", goal, GuildTriggerType.CollectBalls, amount));

    ContributionQueue NewQueue() => new("test", _world.Scheduler, _world.Log, request =>
    {
        _sent.Add((_world.Clock.RealTime, request.GoalId, request.Amount));
        return _answer();
    });
}
