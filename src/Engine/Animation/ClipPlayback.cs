namespace Brimvale.Engine.Animation;

/// <summary>The clock of a character: which clip plays, how far it is, what it fades from, and which events have come due.</summary>
sealed class ClipPlayback
{
    // Frame times add up with rounding errors; an event that falls on a frame's end must not slip into the next one.
    const float Tolerance = 1e-5f;

    CharacterClip? _previous;
    float _previousTime;
    float _fadeSeconds;
    float _fadeElapsed;
    int _nextEvent;

    public CharacterClip? Clip { get; private set; }
    public float Time { get; private set; }
    public bool IsFinished { get; private set; }

    /// <summary>Changes whenever a clip is started or its time is set.</summary>
    public int Serial { get; private set; }

    public void Start(CharacterClip? clip, float fadeSeconds)
    {
        (_previous, _previousTime) = (fadeSeconds > 0 && clip != null ? Clip : null, Time);
        (_fadeSeconds, _fadeElapsed) = (fadeSeconds, 0);
        Clip = clip;
        Seek(0);
    }

    /// <summary>Jumps to a time; events before it are skipped.</summary>
    public void Seek(float time)
    {
        Serial++;
        IsFinished = false;
        _nextEvent = 0;
        Time = Clip == null ? 0 : Math.Clamp(time, 0, Clip.Length);
        while (Clip != null && _nextEvent < Clip.Events.Count && Clip.Events[_nextEvent].Time < Time) _nextEvent++;
    }

    /// <summary>
    /// Uses up <paramref name="seconds"/> until an event comes due, and names it; null when the time or the clip is over.
    /// </summary>
    public string? AdvanceToEvent(ref float seconds)
    {
        while (Clip != null && !IsFinished)
        {
            var hasEvent = _nextEvent < Clip.Events.Count;
            var next = hasEvent ? Clip.Events[_nextEvent].Time : Clip.Length;
            var reached = next - Time <= seconds + Tolerance;
            var step = Math.Clamp(next - Time, 0, seconds);
            seconds -= step;
            _fadeElapsed += step;
            Time = reached ? next : Time + step;
            if (!reached) return null;
            if (hasEvent) return Clip.Events[_nextEvent++].Name;

            if (Clip.Loop) (Time, _nextEvent) = (0, 0);
            else IsFinished = true;
        }
        return null;
    }

    public PartPose Sample(string part)
    {
        var pose = Clip?.Sample(part, Time) ?? PartPose.Rest;
        if (_previous == null || _fadeElapsed >= _fadeSeconds || IsFinished) return pose;
        return PartPose.Lerp(_previous.Sample(part, _previousTime), pose, _fadeElapsed / _fadeSeconds);
    }
}
