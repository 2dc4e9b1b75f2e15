/*
 * Remembers across sessions which campaign's form was opened last, saving as soon as it is set.
 */
namespace Brimvale.Features.FormPopup;

public sealed class FormPopupData : BaseData
{
    /// <summary>The last campaign to which the player was invited.</summary>
    public string formOpenedID = "";

    public override void MergeWith(BaseData data)
    {
        // An empty ID in the other save must not erase ours, while a filled one replaces it.
        if (((FormPopupData)data).formOpenedID is { Length: > 0 } other) formOpenedID = other;
    }
}

public sealed class FormPopupRepository(IDataHandler handler, FormPopupData data) : DataRepository<FormPopupData>(handler, data)
{
    public string GetIsFormOpenedID() => _data.formOpenedID;

    public void SetFormOpenedID(string id)
    {
        _data.formOpenedID = id;
        Save();
    }
}
