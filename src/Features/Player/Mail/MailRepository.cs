using Brimvale.Common.Mail;

namespace Brimvale.Features.Mail;

public sealed class MailRepository(IDataHandler handler, MailData data) : DataRepository<MailData>(handler, data)
{
    public IReadOnlyList<LetterInfo> GetLetters() => _data.LetterInfos;
    public List<string> GetDeletedLetters() => _data.DeletedLetters;

    /// <summary>False if there is or was a letter with its guid. A gift is accepted without being saved.</summary>
    public bool TryAddLetter(LetterInfo letter)
    {
        if (_data.DeletedLetters.Contains(letter.GUID) || _data.LetterInfos.Exists(own => own.GUID == letter.GUID)) return false;
        if (letter.IsGift) return true;
        _data.LetterInfos.Add(letter);
        Save();
        return true;
    }

    public void RemoveLetter(string guid)
    {
        _data.LetterInfos.RemoveAll(letter => letter.GUID == guid);
        if (!_data.DeletedLetters.Contains(guid)) _data.DeletedLetters.Add(guid);
        Save();
    }

    /// <summary>One with unclaimed rewards stays, unseen: the date may turn out to have been wrong. So does a gift on the server.</summary>
    public void Expire(LetterInfo letter)
    {
        if (letter.Status == LetterStatus.Claimed || letter.Rewards is not { Count: > 0 }) RemoveLetter(letter.GUID);
    }

    protected override void OnDataFound()
    {
        if (_data.LetterInfos.RemoveAll(letter => _data.DeletedLetters.Contains(letter.GUID)) > 0) Save();
    }
}
