namespace Brimvale.Features.Audio;

public sealed class RandomStrategy(AudioStrategyContext context) : PlaybackStrategyBase(context)
{
    protected override int NextIndex() => Ctx.Random.Next(Ctx.Clips.Count);
}

/// <summary>Every variant once, in a new order for each pass.</summary>
public sealed class ShuffleStrategy(AudioStrategyContext context) : PlaybackStrategyBase(context)
{
    readonly int[] _order = [.. Enumerable.Range(0, context.Clips.Count)];
    int _cursor;

    protected override int NextIndex()
    {
        if (_cursor == 0) Ctx.Random.Shuffle(_order);
        var index = _order[_cursor];
        _cursor = (_cursor + 1) % _order.Length;
        return index;
    }
}

/// <summary>Round and round; a reset doesn't change its place.</summary>
public sealed class OrderedStrategy(AudioStrategyContext context) : PlaybackStrategyBase(context)
{
    int _index = -1;

    protected override int NextIndex() => _index = (_index + 1) % Ctx.Clips.Count;
}

/// <summary>Climbs to the last variant and stays there until it is reset.</summary>
public sealed class OrderedRepeatingLastStrategy(AudioStrategyContext context) : PlaybackStrategyBase(context)
{
    int _index = -1;

    public override void Reset()
    {
        base.Reset();
        _index = -1;
    }

    protected override int NextIndex() => _index = Math.Min(_index + 1, Ctx.Clips.Count - 1);
}

public sealed class ConditionalStrategy(AudioStrategyContext context) : PlaybackStrategyBase(context)
{
    protected override int NextIndex() => Math.Clamp(Ctx.Container.ExternalSelector?.Invoke() ?? 0, 0, Ctx.Clips.Count - 1);
}
