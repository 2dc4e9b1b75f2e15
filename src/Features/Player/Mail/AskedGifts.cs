using Brimvale.Common.Mail;

namespace Brimvale.Features.Mail;

/// <summary>The gifts that this device has asked the server for and has not paid. Another device has its own.</summary>
public sealed class AskedGiftsData : BaseData
{
    public List<LetterInfo> Letters = [];

    public override void MergeWith(BaseData data) { }
}

/// <summary>
/// Once the server has noted a claim, it no longer lists the gift. If the game ends before it has paid, only this record has the letter.
/// </summary>
public sealed class AskedGifts(IDataHandler handler, AskedGiftsData data) : DataRepository<AskedGiftsData>(handler, data)
{
    public IReadOnlyList<LetterInfo> GetLetters() => _data.Letters;

    public bool Contains(string guid) => _data.Letters.Exists(letter => letter.GUID == guid);

    /// <param name="ask">Called when the letter is on the disk.</param>
    public void Add(LetterInfo letter, Action ask)
    {
        if (!Contains(letter.GUID))
        {
            _data.Letters.Add(letter);
            Save();
        }
        _dataHandler.WhenSavedLocally(ask);
    }

    /// <summary>Call it in the frame that pays, so that both reach the disk together, or when the server has refused.</summary>
    public void Remove(string guid)
    {
        if (_data.Letters.RemoveAll(letter => letter.GUID == guid) > 0) Save();
    }

    // One that was granted while the server was still asked for others is marked, though nobody was paid.
    protected override void OnDataFound()
    {
        foreach (var letter in _data.Letters) letter.Status = LetterStatus.Read;
    }
}
