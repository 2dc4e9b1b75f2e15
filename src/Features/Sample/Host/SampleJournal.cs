using Brimvale.Engine.Storage;
using Zarnok.IAP;

namespace Zarnok.Live.Sample;

/// <summary>Keeps the granted receipts in the file that also holds the inventory, so that one write saves both.</summary>
public sealed class SampleJournal(IStoredSettings stored) : IPurchaseJournal
{
    const string Key = "Sample.GrantedReceipts";
    const int MostKept = 200;

    string[] Granted => stored.GetString(Key).Split(',', StringSplitOptions.RemoveEmptyEntries);

    public bool IsGranted(string receiptId) => Granted.Contains(receiptId);

    public void AddGranted(string receiptId) => stored.SetString(Key, string.Join(',', Granted.Append(receiptId).TakeLast(MostKept)));

    public void WhenWritten(Action callback)
    {
        stored.Save();
        callback();
    }
}
