/*
 * Joins the variant that a subclass picks with the delay for the current step. The step counter
 * goes up with each clip asked for, even one that turns out null, and Reset takes it back to 0.
 */
namespace Brimvale.Features.Audio;

public abstract class PlaybackStrategyBase(AudioStrategyContext context) : IPlaybackStrategy
{
    int _stepCounter;

    protected AudioStrategyContext Ctx => context;

    public PlaybackResult GetNextClip() => new(Ctx.Cache.GetClip(Ctx.Clips[NextIndex()]), ComputeDelay(_stepCounter++));

    public virtual void Reset() => _stepCounter = 0;

    protected abstract int NextIndex();

    float ComputeDelay(int step)
    {
        var timing = Ctx.Container.TimingSettings;
        var offset = step == 0 ? timing.StartOffset + Ctx.Random.Range(0f, Math.Max(0, timing.RandomStartOffset)) : 0;
        // With step delays of 0 and 0.2 and a sequence delay of 0.5, the third clip and later ones
        // wait 0.5.
        return offset + (timing.UsePerStepTiming && step < timing.PerStepDelays.Count ? timing.PerStepDelays[step] : timing.SequenceDelay);
    }
}
