namespace Zarnok.IAP;

/// <summary>The receipts that have been granted, saved together with the goods, so that no crash can part the two.</summary>
public interface IPurchaseJournal
{
    bool IsGranted(string receiptId);

    /// <summary>Called in the frame in which the goods were granted.</summary>
    void AddGranted(string receiptId);

    /// <summary>Calls back when all that has been changed until the end of this frame is on the disk.</summary>
    void WhenWritten(Action callback);
}
