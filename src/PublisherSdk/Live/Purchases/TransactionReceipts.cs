namespace Zarnok.Live.Core;

/// <summary>The file of receipts.</summary>
public sealed class TransactionReceipts
{
    public const int MostArchived = 200;

    public List<TransactionReceipt> pendingTransactions = [];
    public List<TransactionReceipt> archivedTransactions = [];

    public void Add(TransactionReceipt receipt) => pendingTransactions.Add(receipt);

    public void Archive(TransactionReceipt receipt)
    {
        pendingTransactions.Remove(receipt);
        archivedTransactions.Add(receipt);
        archivedTransactions.RemoveRange(0, Math.Max(0, archivedTransactions.Count - MostArchived));
    }
}
