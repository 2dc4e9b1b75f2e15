namespace Brimvale.Engine.Audio;

/// <summary>A change to the levels of some groups that can be faded in and out; several may hold at once.</summary>
public sealed class MixerSnapshot
{
    readonly IReadOnlyDictionary<string, float> _decibels;
    Fade _weight;

    internal MixerSnapshot(IReadOnlyDictionary<string, float> decibels) => _decibels = decibels;

    public void Enter(float seconds) => _weight.To(1, seconds);

    public void Leave(float seconds) => _weight.To(0, seconds);

    internal float DecibelsOf(MixerGroup group) => _weight.Value == 0 ? 0 : _weight.Value * _decibels.GetValueOrDefault(group.Name);

    internal void Step(float seconds) => _weight.Step(seconds);
}
