using Brimvale.Common.Mail;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;

namespace Brimvale.Features.Mail;

public sealed class MailData : BaseData
{
    /// <summary>Without the gifts, which the server keeps.</summary>
    public List<LetterInfo> LetterInfos = [];

    /// <summary>The guids of all letters that were thrown away or have expired; none of them comes again.</summary>
    public List<string> DeletedLetters = [];

    public override void MergeWith(BaseData data)
    {
        var other = (MailData)data;
        foreach (var letter in other.LetterInfos)
        {
            if (LetterInfos.Find(own => own.GUID == letter.GUID) is not { } own) LetterInfos.Add(letter);
            else if (letter.Status > own.Status) own.Status = letter.Status;
        }
        DeletedLetters = [.. DeletedLetters.Union(other.DeletedLetters)];
    }
}

public sealed class LetterInfo
{
    public string GUID = "";
    public LetterTemplateWithParameters LetterTemplateWithParameters = new(default, [], []);
    public string? Message;
    [SavedDate(EClock.Server)] public DateTime StartDate;
    [SavedDate(EClock.Server, Days = 100)] public DateTime ExpirationDate;

    /// <summary>A reward whose kind is gone comes back from the save as null.</summary>
    public List<IReward?>? Rewards;

    public LetterStatus Status;

    internal bool IsGift => LetterTemplateWithParameters.LetterType == ELetterType.Gift;
}
