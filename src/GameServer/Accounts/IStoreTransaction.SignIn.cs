namespace Brimvale.GameServer;

partial interface IStoreTransaction
{
    /// <summary>In the order of their numbers.</summary>
    List<SessionEnd> SessionEndsAfter(long number, long since);

    /// <summary>In place of the account's last one.</summary>
    void AddSessionEnd(SessionEnd end);

    /// <summary>The caller of each between these times.</summary>
    List<string> PasswordTriesFor(string address, long since, long until);

    /// <summary>Forgets all that are not between these times.</summary>
    void AddPasswordTry(string address, string caller, long time, long since, long until);

    void ForgetPasswordTries(string address, string caller);
}
