namespace Brimvale.Common.TimeScale;

/// <summary>The one owner of the game's speed: it eases towards the product of all multipliers that are held.</summary>
public interface ITimeScaleService
{
    /// <summary>Looks at the multipliers again.</summary>
    void UpdateTimeScale();

    /// <summary>Changes the speed until the handle is discarded; 0 pauses the game.</summary>
    ITimeScaleMultiplier CreateAndAddMultiplier(float multiplier);

    void RemoveMultiplier(ITimeScaleMultiplier timeScaleMultiplier);
}

/// <summary>One factor of the game's speed.</summary>
public interface ITimeScaleMultiplier
{
    void SetMultiplier(float multiplier);

    /// <summary>Takes the factor away; a second call does nothing.</summary>
    void Discard();

    float GetMultiplier();
}
