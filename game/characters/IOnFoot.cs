namespace Quarv;

/// <summary>Somebody on foot. Cars push him aside and take no harm from it.</summary>
public interface IOnFoot;
