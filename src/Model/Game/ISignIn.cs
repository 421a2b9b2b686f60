namespace Oravine.Model;

/// <summary>An account of the platform itself, with which the cloud save can sign in.</summary>
public interface ISignIn
{
    bool IsSupported { get; }

    /// <summary>Runs one of the two actions.</summary>
    void SignInWithApple(Action success, Action fail);
}

/// <summary>For platforms without such an account.</summary>
public sealed class NoSignIn : ISignIn
{
    public bool IsSupported => false;
    public void SignInWithApple(Action success, Action fail) => fail();
}
