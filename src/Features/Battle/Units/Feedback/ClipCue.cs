namespace Brimvale.Features.Battle.Units;

/// <summary>An effect, a sound or a shake at an event of the unit's clips: the slash at a swing, the dust at a step.</summary>
[Element]
public sealed class ClipCue : UnitFeedback
{
    const float ShakeSeconds = 0.15f;

    /// <summary>The clip event, such as Swing, Step or Land.</summary>
    string _on;

    /// <summary>The clips that it is for; none means all.</summary>
    List<string> _clips = [];

    string? _effect;
    string? _sound;

    /// <summary>How far the scenery shakes, in reference pixels.</summary>
    float _shake;

    protected override void Listen() => Character.ClipEventReached += OnClipEvent;

    void OnClipEvent(string clipEvent)
    {
        if (clipEvent != _on || (_clips.Count > 0 && !_clips.Contains(Character.ClipName))) return;

        Show(_effect, _sound);
        if (_shake > 0) World.Camera.ShakeFrom(Character.FeetPoint, _shake, ShakeSeconds);
    }
}
