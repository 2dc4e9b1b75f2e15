/*
 * Reads and changes the boost's two saved flags.
 */
using Brimvale.Common.Data;

namespace Brimvale.Features.SpeedBoost;

public sealed class SpeedBoostRepository(IDataHandler handler, SpeedBoostData data) : DataRepository<SpeedBoostData>(handler, data)
{
    public bool GetIsUnlocked() => _data.IsPurchased;

    public void SetIsUnlocked(bool isPurchased) => Set(ref _data.IsPurchased, isPurchased);

    public bool GetIsActivated() => _data.IsActivated;

    public void SetIsActivated(bool isActivated) => Set(ref _data.IsActivated, isActivated);

    /// <summary>
    /// Takes the field by reference so that both setters share the check: setting true over true
    /// saves nothing, and callers may repeat themselves freely.
    /// </summary>
    void Set(ref bool flag, bool value)
    {
        if (flag == value) return;

        flag = value;
        Save();
    }
}
