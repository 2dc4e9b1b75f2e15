namespace Brimvale.Common.Players;

/// <summary>Knows players as others see them.</summary>
public interface IUserInfoService
{
    IUserInfo GetPlayerUserInfo();
}
