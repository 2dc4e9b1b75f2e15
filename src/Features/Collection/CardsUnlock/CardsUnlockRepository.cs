using Brimvale.Common.Data;

namespace Brimvale.Features.CardsUnlock;

public sealed class CardUnlockData
{
    public string DefinitionId = "";
    public bool Unlocked;
}

public sealed class CardUnlockDatas : BaseData
{
    public List<CardUnlockData> CardUpgrades = [];

    public override void MergeWith(BaseData data)
    {
        foreach (var other in ((CardUnlockDatas)data).CardUpgrades)
        {
            if (Find(other.DefinitionId) is { } own) own.Unlocked |= other.Unlocked;
            else CardUpgrades.Add(other);
        }
    }

    public CardUnlockData? Find(string definitionId) => CardUpgrades.Find(card => card.DefinitionId == definitionId);
}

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
