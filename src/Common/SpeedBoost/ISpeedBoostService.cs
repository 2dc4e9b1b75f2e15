namespace Brimvale.Common.SpeedBoost;

/// <summary>The faster battle speed, which is unlocked once and for all and then switched on and off by the player.</summary>
public interface ISpeedBoostService
{
    /// <summary>Raised at every <see cref="SetActivated"/>, also when nothing has changed.</summary>
    event Action? OnIsSpeedBoostActiveChanged;

    bool IsUnlocked();

    void Unlock();

    bool IsActivated();

    void SetActivated(bool isActivated);

    ISpeedBoostConfig GetSpeedBoostConfig();
}

public enum ESpeedBoostType { Battle = 0, Balls = 1 }

public interface ISpeedBoostConfig
{
    float GetSpeedBoostMultiplier(ESpeedBoostType speedBoostType);

    /// <summary>Winning this chapter unlocks the boost.</summary>
    int GetRevampUnlockChapter();
}
