using Brimvale.Common.Rewards;
using Zarnok.Backend.Server;

namespace Brimvale.Features.Mail;

/// <summary>A letter, still without its rewards, and the prizes that may belong in it.</summary>
public sealed class LetterInDoubt
{
    public LetterInfo Letter = new();
    public List<PrizeInDoubt> Prizes = [];
}

public sealed class PrizeInDoubt
{
    public string Id = "";
    public List<IReward?> Rewards = [];
}

/// <summary>Stays on its device: another one that asked for the same prizes would take them for its own.</summary>
public sealed class LeftPrizesData : BaseData
{
    public List<LetterInDoubt> Letters = [];

    public override void MergeWith(BaseData data) { }
}

/// <summary>
/// The prizes that a player has left lying, as this device knows them. Another one may have paid some, so the server is asked before the
/// letter with the others is written; what waits for its answer is saved with the end of its event.
/// </summary>
public sealed class LeftPrizes(IDataHandler handler, LeftPrizesData data, SharedRewards shared)
    : DataRepository<LeftPrizesData>(handler, data)
{
    public void Ask(LetterInDoubt doubt, Action<LetterInfo> send)
    {
        _data.Letters.Add(doubt);
        Save();
        Settle(doubt, send).LogFailure();
    }

    public void AskAgain(Action<LetterInfo> send)
    {
        foreach (var doubt in _data.Letters.ToList()) Settle(doubt, send).LogFailure();
    }

    async Task Settle(LetterInDoubt doubt, Action<LetterInfo> send)
    {
        var answers = await Task.WhenAll(doubt.Prizes.ConvertAll(prize => shared.Take(prize.Id)));
        var letter = doubt.Letter;

        // A reload may have asked as well.
        if (_data.Letters.RemoveAll(other => other.Letter.GUID == letter.GUID) == 0) return;
        Save();

        var own = doubt.Prizes.Where((_, index) => answers[index]).ToList();
        if (own.Count == 0) return;

        // The other device may write a letter of that name, with the rest.
        if (own.Count < doubt.Prizes.Count) letter.GUID = own[0].Id;
        letter.Rewards = [.. own.SelectMany(prize => prize.Rewards)];
        send(letter);
    }
}
