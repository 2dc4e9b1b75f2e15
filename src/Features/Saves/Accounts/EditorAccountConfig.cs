namespace Brimvale.Features.Accounts;

/// <summary>A developer's own account. It stays empty in the game's data: whatever ships is public.</summary>
public sealed class EditorAccountConfig
{
    string _email = "", _password = "", _userId = "";

    public string GetEmail() => _email;
    public string GetPassword() => _password;
    public string GetUserId() => _userId;
}
