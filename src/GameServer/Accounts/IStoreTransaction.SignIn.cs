namespace Brimvale.GameServer;

partial interface IStoreTransaction
{
    /// <summary>In the order of their numbers.</summary>
    List<SessionEnd> SessionEndsAfter(long number, long since);

    /// <summary>In place of the account's last one.</summary>
    void AddSessionEnd(SessionEnd end);

    /// <summary>The caller of each.</summary>
    List<string> PasswordTriesFor(string address, long since);

    void AddPasswordTry(string address, string caller, long time, long forgottenBefore);
    void ForgetPasswordTries(string address, string caller);
}
