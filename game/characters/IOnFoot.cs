namespace Quarv;

/// Somebody on foot. Cars push him aside and take no harm from it.
public interface IOnFoot;
