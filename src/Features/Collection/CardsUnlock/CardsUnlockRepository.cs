/*
 * Keeps the unlocked flag of each card in the save: a card without an entry reads as locked, and
 * Unlock adds or changes the entry and saves at once.
 */
using Brimvale.Common.Data;

namespace Brimvale.Features.CardsUnlock;

public sealed class CardsUnlockRepository(IDataHandler handler, CardUnlockDatas data) : DataRepository<CardUnlockDatas>(handler, data)
{
    public bool GetUnlocked(string definitionId) => _data.Find(definitionId)?.Unlocked == true;

    public void Unlock(string definitionId)
    {
        if (_data.Find(definitionId) is { } card) card.Unlocked = true;
        else _data.CardUpgrades.Add(new CardUnlockData { DefinitionId = definitionId, Unlocked = true });
        Save();
    }
}
