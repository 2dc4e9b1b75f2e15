namespace Brimvale.Common.Battle;

/// <summary>Revives that diamonds pay for.</summary>
public interface IReviveForDiamondsService
{
    /// <summary>Whether one is on offer in the running battle, whatever the player can afford.</summary>
    bool IsReviveForDiamondsAvailable();

    /// <summary>The price of the next one, which rises with each that was bought today.</summary>
    int CalculateDiamondCostForRevive();

    void IncrementDiamondsRevivesCountUsedToday();
}
