using Brimvale.Common.Costs;

namespace Brimvale.Common.Currencies;

/// <summary>The player's keys to the three kinds of gear chest. Subtracting more than there is, is refused.</summary>
public interface IChestKeysService
{
    event Action? OnRareKeysAmountChanged;
    event Action? OnEpicKeysAmountChanged;
    event Action? OnSKeysAmountChanged;

    uint GetRareKeysAmount();
    void SetRareKeysAmount(uint amount);
    void AddRareKeysAmount(uint amount);
    void SubtractRareKeysAmount(uint amount);
    Cost CreateRareKeysCost(uint amount);

    uint GetEpicKeysAmount();
    void SetEpicKeysAmount(uint amount);
    void AddEpicKeysAmount(uint amount);
    void SubtractEpicKeysAmount(uint amount);
    Cost CreateEpicKeysCost(uint amount);

    uint GetSKeysAmount();
    void SetSKeysAmount(uint amount);
    void AddSKeysAmount(uint amount);
    void SubtractSKeysAmount(uint amount);
    Cost CreateSKeysCost(uint amount);
}
