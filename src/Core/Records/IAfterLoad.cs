namespace Oravine.Core;

/// <summary>For records that rebuild something once all their members are read; inner records come first.</summary>
public interface IAfterLoad
{
    void AfterLoad();
}

/// <summary>For records that keep something in a form of its own while saved.</summary>
public interface IBeforeSave
{
    void BeforeSave();
}
