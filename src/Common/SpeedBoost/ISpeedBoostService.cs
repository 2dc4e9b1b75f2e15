namespace Brimvale.Common.SpeedBoost;

/// <summary>The faster battle speed, which is unlocked once and for all.</summary>
public interface ISpeedBoostService
{
    bool IsUnlocked();
    void Unlock();
}
