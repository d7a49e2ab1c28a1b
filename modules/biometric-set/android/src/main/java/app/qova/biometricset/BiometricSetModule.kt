package app.qova.biometricset

import android.security.keystore.KeyGenParameterSpec
import android.security.keystore.KeyPermanentlyInvalidatedException
import android.security.keystore.KeyProperties
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.security.GeneralSecurityException
import java.security.KeyStore
import java.security.UnrecoverableKeyException
import javax.crypto.Cipher
import javax.crypto.KeyGenerator

private const val ALIAS = "biometric-set"
private const val STORE = "AndroidKeyStore"

/**
 * Detects new fingerprints. Stores a key that Android invalidates when the user adds a fingerprint. Checking the key
 * doesn't show a prompt.
 */
class BiometricSetModule : Module() {
  private val store by lazy { KeyStore.getInstance(STORE).apply { load(null) } }

  override fun definition() = ModuleDefinition {
    Name("BiometricSet")
    AsyncFunction("changed") { -> changed() }
  }

  private fun changed(): Boolean {
    try {
      val key = store.getKey(ALIAS, null)
      if (key == null) {
        create() // This is the first call, so there is no previous key to check.
      } else {
        Cipher.getInstance("AES/GCM/NoPadding").init(Cipher.ENCRYPT_MODE, key)
      }
      return false
    } catch (e: KeyPermanentlyInvalidatedException) {
      return renew()
    } catch (e: UnrecoverableKeyException) {
      return renew()
    }
  }

  private fun renew(): Boolean {
    store.deleteEntry(ALIAS)
    create()
    return true
  }

  private fun create() {
    val spec = KeyGenParameterSpec.Builder(ALIAS, KeyProperties.PURPOSE_ENCRYPT)
      .setBlockModes(KeyProperties.BLOCK_MODE_GCM)
      .setEncryptionPaddings(KeyProperties.ENCRYPTION_PADDING_NONE)
      .setUserAuthenticationRequired(true)
      .build()
    try {
      val generator = KeyGenerator.getInstance(KeyProperties.KEY_ALGORITHM_AES, STORE)
      generator.init(spec)
      generator.generateKey()
    } catch (e: GeneralSecurityException) {
      // Android can't create the key, because the user hasn't set up a fingerprint.
    }
  }
}
