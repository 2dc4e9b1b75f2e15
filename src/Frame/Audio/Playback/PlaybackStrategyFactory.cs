/*
 * Gives a container the strategy for its playback mode, together with the clip cache and the
 * random numbers it draws on. Each call makes a new strategy with its place at the start, so the
 * caller has to keep it; AudioService does so for each container.
 */
using Brimvale.Common.Audio;

namespace Brimvale.Features.Audio;

/// <summary>Makes the strategy that a sound's playback mode names.</summary>
public interface IPlaybackStrategyFactory
{
    IPlaybackStrategy CreateStrategy(AudioContainer container);
}

public sealed class PlaybackStrategyFactory(IAudioClipCache cache, IRandom random) : IPlaybackStrategyFactory
{
    public IPlaybackStrategy CreateStrategy(AudioContainer container) =>
        Create(container.PlaybackMode, new AudioStrategyContext(container, cache, random));

    /// <summary>
    /// A new playback mode needs a line here, or the first request for such a sound throws.
    /// </summary>
    public static IPlaybackStrategy Create(PlaybackMode mode, AudioStrategyContext context) => mode switch
    {
        PlaybackMode.Random => new RandomStrategy(context),
        PlaybackMode.Shuffle => new ShuffleStrategy(context),
        PlaybackMode.Ordered => new OrderedStrategy(context),
        PlaybackMode.Conditional => new ConditionalStrategy(context),
        PlaybackMode.OrderedRepeatLast => new OrderedRepeatingLastStrategy(context),
        _ => throw new ArgumentOutOfRangeException(nameof(mode), mode, "There is no strategy for this playback mode."),
    };
}
