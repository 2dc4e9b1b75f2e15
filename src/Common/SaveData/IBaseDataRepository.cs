namespace Brimvale.Common.Data;

/// <summary>What the data handler sees of a repository.</summary>
public interface IBaseDataRepository
{
    /// <summary>The handler found no stored copy.</summary>
    void OnDataNotFoundWhenLoading();

    BaseData GetDataToSave();

    /// <summary>The object that the handler fills from the stored copy.</summary>
    BaseData GetDataToLoad();

    /// <summary>The handler filled the object, at a load or after a merge.</summary>
    void OnDataFound(BaseData data);

    /// <summary>Replaces the data with a new player's.</summary>
    void ClearData();
}
